/*
 * Opens the window of paid activities at a chosen tab, buys there and checks the cards, texts and
 * ridudiv that follow. Every test gets a new visit with a ship of level 3, while the server is
 * shared by the class. Open closes and reopens the window at an activity, and Pay answers the
 * payment question and the notice after it. Days pass by moving the player's clock and not by
 * waiting.
 */
using Orvane.Game.Regional.Channel.Switches;
using Orvane.Game.Regional.LiveOps;
using Orvane.Game.Regional.LiveOps.Windows;
using Orvane.Game.Regional.Novice.Purchases;
using Orvane.Game.Regional.Novice.Purchases.Boosting;
using Orvane.Game.SeasonPass.Premium;
using Orvane.Game.Store;
using Orvane.Game.Store.Bank;
using Orvane.Game.Store.Payments;
using Orvane.Game.Tests.Home.Scene;

namespace Orvane.Game.Tests.Regional.Novice.Purchases;

/// <summary>What the regional edition sells for money. No money is taken.</summary>
public sealed class OfferWindowTests : IClassFixture<SharedRegion>
{
    /// <summary>
    /// Length of a rebate round in days. Together with firstRound it tells how far the current
    /// round has come.
    /// </summary>
    private const int RebateDays = 14;

    /// <summary>The server's activities follow one another from then on.</summary>
    private static readonly DateTime firstRound = new(2024, 1, 1);

    private readonly RestartingServer server;
    private readonly HomeVisit visit;

    public OfferWindowTests(SharedRegion region)
    {
        server = region.Server;
        visit = new(3, server: server);
    }

    private Bench Game => visit.Game;

    private static ActivityManager Activities => ActivityManager.Instance;

    [Fact]
    public void A_pack_that_was_bought_leaves_its_tab_and_rewards_for_purchases_come_once()
    {
        Open(ActivityID.LevelGift);
        Assert.Equal(["New Curtains", "Another Floor", "Room for a Piano"], Cards());
        Assert.Equal("Ship level 5", Game.TextOf("limitText"));
        // This pack wants ship level 5 and the ship has 3, so a notice naming the 5 opens where a
        // purchase would otherwise begin.
        Game.Do(() => CardOf("Another Floor").ButtonClicked());
        Game.Run(1);
        Assert.Contains("5", Game.TextOf("AlertPanel(Clone)/message"));
        Game.Click("AlertPanel(Clone)/button");
        Game.Run(1);
        Game.Do(() => CardOf("New Curtains").ButtonClicked());
        Game.Run(1);
        Game.Click("purchaseButton");
        Pay();
        Assert.Equal(["Another Floor", "Room for a Piano"], Cards());

        Open(ActivityID.ContinuePurchase);
        Game.Click("collectButton");
        Game.Settle(1.5f);
        // The first tier stands at 3 once it is collected, and the other three remain at 1.
        Assert.Equal([3, 1, 1, 1],
            visit.Ask(static () => Activities.continuePurchaseInfo!.Msg!.status.Values.Select(static tier => tier.state).ToArray()));
        Assert.False(Game.IsShown("collectButton"));
    }

    [Fact]
    public void Packs_for_a_growing_ship_are_leafed_through_and_each_is_sold_once()
    {
        Open(ActivityID.BoostingGift);
        // A click on something that can't be reached throws, which here proves that the pack isn't
        // on the first page.
        Assert.Throws<BenchException>(() => Game.Click(ButtonOf("Nest Egg")));
        Leaf();
        // Whoever looks at another tab comes back to the first page.
        Choose(ActivityID.ConsumeTask);
        Choose(ActivityID.BoostingGift);
        Assert.Throws<BenchException>(() => Game.Click(ButtonOf("Nest Egg")));
        Leaf();
        Game.Click(ButtonOf("Nest Egg"));
        Pay();
        // The sold pack loses its button while the other one on the page keeps its own, so the
        // sale closes one pack and not the page.
        Assert.False(Game.IsShown(ButtonOf("Nest Egg")));
        Assert.True(Game.IsShown(ButtonOf("Early Bird")));

        // Drags the pages 400 to the left, which turns to the next one, and gives them a second to
        // come to rest.
        void Leaf()
        {
            Game.Drag("pages/rect", new(-400, 0));
            Game.Run(1);
        }

        // Changes the tab inside the open window. Open would close the window first, and then the
        // return to the first page would prove nothing.
        void Choose(ActivityID tab)
        {
            Game.Do(() => Game.Stage.FindAll<NoviceTitleButton>().Single(button => button.Record.activityId == (int)tab).Pick());
            Game.Settle(1);
        }

        // The pack's title is the name of its object in the scene, so it can begin the path.
        static string ButtonOf(string pack) => $"{pack}/background/promoOkButton";
    }

    [Fact]
    public void A_page_that_serves_another_pack_has_its_price_and_lock_at_once()
    {
        Open(ActivityID.BoostingGift);
        Game.Do(() => Game.Stage.FindAll<BoostingGiftMenuItem>().Single(static set => set.Record.Title == "Spreading Out").Pick());
        // A twentieth of a second is all the page gets, so price and lock have to be right almost
        // at once and can't be filled in later.
        Game.Run(0.05f);
        Assert.Equal(
            visit.Ask(static () => Till.LabelOf(PromotionManager.Instance.Promotions.Single(static pack => pack.Title == "Tailwind"))),
            Game.TextOf("Tailwind/background/promoOkButton/promoOkText"));
        Assert.True(Game.IsShown("Tailwind/background/LockImg"));
    }

    [Fact]
    public void The_month_card_brings_something_once_a_day()
    {
        Open(ActivityID.MonthlySupply);
        Game.Click("PurchaseMonthCardPanel(Clone)/purchaseButton");
        Pay();
        // Read after paying, so that whatever the purchase itself did to the balance isn't counted
        // as a daily gift.
        int before = visit.Ridudiv;
        for (int day = 0; day < 2; day++)
        {
            Game.Click("receiveButton");
            Game.Settle(1.5f);
            // Each day adds 10: before + 10 on the first and before + 20 on the second.
            Assert.Equal(before + 10 * (day + 1), visit.Ridudiv);
            Assert.False(Game.IsShown("receiveButton"));
            visit.Player.Clock.Move(TimeSpan.FromDays(1));
            // The client learns of the new day's gift by asking the server again; the next round
            // needs the button back.
            Game.Do(static () => Activities.RequestMonthCardData(null));
            Game.Settle(1.5f);
        }
    }

    [Fact]
    public void Whoever_calls_the_premium_pass_off_is_asked_no_more()
    {
        Game.Do(static () => BPPremiumRushPanel.Open());
        // Each pass waits a second for the panel that the previous click opened. The last click
        // says no, after which neither panel may be left.
        foreach (string button in (string[])["premiumButton", "purchaseButton", "OptionPanel(Clone)/noButton"])
        {
            Game.Run(1);
            Game.Click(button);
        }
        Game.Run(1);
        Assert.False(Game.IsShown("BPVIPInfoPanel(Clone)"));
        Assert.False(Game.IsShown("BPPremiumRushPanel(Clone)"));
    }

    [Fact]
    public void Change_comes_back_after_the_days_in_which_purchases_count()
    {
        // Days gone in the current round, from 0 to 13. On day 3 the clock moves by 11 and on day
        // 0 by a full 14, so the test begins on the first day of a round either way.
        int day = (int)(visit.Player.Now - firstRound).TotalDays % RebateDays;
        visit.Player.Clock.Move(TimeSpan.FromDays(RebateDays - day));
        Open(ActivityID.PurchaseRebate);
        Assert.Equal("Nothing comes back yet (￥0 paid)", Game.TextOf("curGearText"));
        Assert.Matches(@"^\d+ hours left$", Game.TextOf("purchaseRemainingTimeText"));
        Game.Click("rightArrowButton");
        Game.Run(1);
        Assert.Contains("Round Sum", Game.TextOf("gearText"));
        Game.Do(static () => Till.Buy("500ridudiv"));
        Pay();
        // Seven days on, the round still runs but purchases no longer count, and that is when the
        // change can be taken.
        visit.Player.Clock.Move(TimeSpan.FromDays(RebateDays / 2));
        Open(ActivityID.PurchaseRebate);
        Assert.Equal("Purchases don't count any more", Game.TextOf("purchaseRemainingTimeText"));
        // Read after the purchase, so the 5 checked below are the change alone.
        int before = visit.Ridudiv;
        Game.Click("receiveButton");
        Game.Settle(1.5f);
        Assert.Equal(before + 5, visit.Ridudiv);
        Assert.False(Game.IsShown("receiveButton"));
    }

    [Fact]
    public void Guests_of_some_channels_are_asked_for_a_line_about_the_game()
    {
        // The channel is set before the tab opens, so that the tab is built for it.
        Game.Do(static () => FeatureManager._pType = PlatformType.TapTap);
        Open(ActivityID.CommentInvitation);
        Assert.True(Game.IsShown("reviewButton"));
        // The channel has no page for them.
        Open(ActivityID.GameBenefits);
        Assert.False(Game.IsShown("benefitsButton"));
    }

    [Fact]
    public void The_window_closes_when_nothing_is_on_offer_any_more()
    {
        Open(ActivityID.LevelGift);
        // With no activity left to show, the window has to close by itself; nobody presses
        // anything.
        Game.Do(static () => ActivityConfigManager.Instance.isShowAcId.Clear());
        Game.Run(2);
        Assert.Null(Game.Stage.Find<PurchaseActivityPanel>());
    }

    private void Open(ActivityID activity)
    {
        // A window left from an earlier call is closed first; on the first call there is none,
        // hence the null check.
        Game.Do(() => Game.Stage.Find<PurchaseActivityPanel>()?.HandleClose());
        Game.Run(1);
        Game.Do(() =>
        {
            // Set before the window opens, because the window begins with the current activity.
            Activities._curActivityID = activity;
            PurchaseActivityPanel.Open();
        });
        Game.Settle(1.5f);
    }

    /// <summary>
    /// Expects that a purchase has just been started. It confirms the payment question, waits for
    /// the answer and closes the notice, so the caller finds the window uncovered again.
    /// </summary>
    private void Pay()
    {
        Game.Run(1);
        Game.Click("OptionPanel(Clone)/okButton");
        Game.Settle(1.5f);
        Game.Click("AlertPanel(Clone)/button");
        Game.Settle(1.5f);
    }

    /// <summary>
    /// Throws unless exactly one card has the title. Unlike Cards, it also finds cards that are
    /// hidden.
    /// </summary>
    private BankPanelPurchaseButton CardOf(string title) =>
        Game.Stage.FindAll<BankPanelPurchaseButton>().Single(card => card.Record.Title == title);

    private string[] Cards() =>
        visit.Ask(() =>
            Game.Stage.FindAll<BankPanelPurchaseButton>().Where(static card => card.Object.IsShown)
                .Select(static card => card.Record.Title).ToArray());
}
