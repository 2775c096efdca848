/*
 * Plays the first week of a new player in its window: tasks, coin shop, pass, packs and the
 * rewards for purchases. The constructor prepares the player, waits for the realtime subscription
 * and opens the window, so each test begins there. Open changes the tab and Buy confirms an offer
 * on it, while moving the player's clock brings later days. The server is shared by the class, so
 * a test that changes how it answers has to put that back.
 */
using Orvane.Game.Net.Transport.Realtime;
using Orvane.Game.Regional.LiveOps;
using Orvane.Game.Regional.LiveOps.Tables;
using Orvane.Game.Regional.LiveOps.Windows;
using Orvane.Game.Regional.Novice.Purchases;
using Orvane.Game.Regional.Novice.Week;
using Orvane.Game.Regional.Novice.Week.Cards;
using Orvane.Game.Regional.Novice.Week.Tables;
using Orvane.Game.Tests.Home.Scene;
using Orvane.LocalServer;

namespace Orvane.Game.Tests.Regional.Novice.Week;

/// <summary>Somebody is new today, and has won a battle.</summary>
public sealed class FirstWeekTests : IClassFixture<SharedRegion>
{
    private const int Parcel = 3711, Coffee = 3771;

    private readonly RestartingServer server;
    private readonly HomeVisit visit;

    public FirstWeekTests(SharedRegion region)
    {
        server = region.Server;
        // The player's week begins on the server before the client comes home, so the client
        // already finds it there.
        visit = new(server: server, prepare: static player => player.BeginFirstWeek());
        visit.Ask(static () => PusherManager.Instance);
        Game.Do(static () => PusherManager.Instance.SetupPusher());
        // The tests start only once the player's private channel is subscribed, so that a message
        // pushed after an action finds a listener.
        Game.Await(() => visit.Ask(() => PusherManager.Instance.IsSubscribed($"private-user-{visit.Player.Id}")));
        Game.Do(static () => NoviceActivityAllPanel.Open());
        Game.Settle(1);
    }

    private Bench Game => visit.Game;

    private static NoviceActivityManager Week => NoviceActivityManager.Instance;

    [Fact]
    public void A_task_brings_coins_and_the_shop_takes_them_as_long_as_it_has_something()
    {
        Open("Task");
        // ElementAt counts from 0, so this is the second toggle, which is still locked on the
        // first day.
        Assert.False(visit.Ask(() => Game.Stage.Find<NovicePanelTask>()!.Object.GetAllBelow<Toggle>().ElementAt(1).Interactable));
        Game.Click("collectButton");
        Game.Settle(1);
        Assert.Equal((50, 20), visit.Ask(static () => (Week.GetNoviceUserInfo!.Exp, Week.GetNoviceUserInfo.Coin)));
        Open("Exchange");
        Buy<NoviceExchangeDesign>("Parcel");
        // Waited for and not asserted at once, because the parcel may reach the ship later than
        // the shop's answer.
        Game.Await(() => visit.Aboard(Parcel) == 1);
        // Of the 20 coins 5 are left, so the parcel cost 15. The coffee wants more than those 5
        // and is refused.
        Assert.Equal("5", Game.TextOf("fiatCurrencyText"));
        Buy<NoviceExchangeDesign>("Strong Coffee x2");
        Assert.Contains("more star stones", Game.TextOf("message"));
        Assert.Equal(0, visit.Aboard(Coffee));
        Game.Click("AlertPanel(Clone)/button");
        Game.Run(1);
        // What the server itself has to say stands in quotation marks.
        Game.Do(static () => Week.NoviceExchangeReceive("0"));
        Game.Settle(1);
        Assert.Matches("^\".+\"$", Game.TextOf("message"));
    }

    [Fact]
    public void Tasks_go_to_the_end_as_they_are_taken()
    {
        visit.Player.Do(static own =>
        {
            DeedDay today = own.Get<DeedDay>();
            // The counts are indexed by objective type, so the list first gets a zero for each
            // type; on an empty list the next line would be out of range.
            today.Counts.AddRange(new int[Enum.GetValues<ObjectiveType>().Length]);
            today.Counts[(int)ObjectiveType.WinDailyMissions] = 1;
            own.Save(today);
        });
        Open("Task");
        string[] offered = Tasks();
        for (int i = 0; i < 2; i++)
        {
            Game.Click("collectButton");
            Game.Settle(1);
        }
        // Of two rows A and B, taking A gives B, A, and taking B then gives A, B again. After two
        // rounds the order is therefore the one that was offered.
        Assert.Equal(offered, Tasks());

        // Sorted from the top of the screen down, since the order in which rows are found needn't
        // be the order in which they are seen.
        string[] Tasks() => visit.Ask(() => Game.Stage.FindAll<NoviceTaskItem>().OrderByDescending(static row => row.Box.WorldPosition.Y)
            .Select(static row => row.Record.Title!).ToArray());
    }

    [Fact]
    public void Tasks_of_the_first_day_can_be_done_until_the_end_of_the_second()
    {
        // One state for each day: the task is open on the first and second and lost on the third.
        foreach (string state in new[] { "Not yet", "Not yet", "Too late" })
        {
            Open("Task");
            Assert.Equal(state, Game.TextOf("disAvaliableButton"));
            visit.Player.Clock.Move(TimeSpan.FromDays(1));
            // Leaves the tab, so that the next round picks it afresh on the new day.
            Open("Exchange");
        }
    }

    [Fact]
    public void A_purchase_opens_the_pass_and_brings_its_rewards_once()
    {
        // Read before any purchase, on the tab that the window opened with: there is nothing to
        // take yet, only the way to the bank.
        Assert.Equal("To the bank", Game.TextOf("receiveText"));
        Open("Passes");
        Game.Click("buyButton");
        Game.Run(1);
        Game.Click("okButton");
        Game.Settle(1);
        Game.Click("AlertPanel(Clone)/button");
        Game.Run(1);
        Assert.False(Game.IsShown("buyButton"));
        Open("TripleRecharge");
        Assert.Equal("Take", Game.TextOf("receiveText"));
        Game.Click("receiveButton");
        Game.Settle(1);
        Assert.Equal("Taken", Game.TextOf("receiveText"));
        // The purchase counts for its own day only, so the second day still has to wait.
        Game.Click("day2");
        Game.Run(0.2f);
        Assert.Equal("Not yet", Game.TextOf("receiveText"));
        Open("ChargeTotal");
        Assert.Equal("￥4.99", Game.TextOf("purchaseText"));
        Game.Click("receiveButton");
        Game.Settle(1);
        // One press takes both tiers that the ￥4.99 reached, which leaves them at 3; the other two
        // stay at 2.
        Assert.Equal([3, 3, 2, 2],
            visit.Ask(static () => Week.GetNoviceChargeTotalData!.Data.Values.Select(static tier => tier.state).ToArray()));
    }

    [Fact]
    public void Offers_for_ridudiv_are_asked_about_and_sold_once()
    {
        int before = visit.Ridudiv;
        Open("FreeGift");
        Buy<FreeGiftDesign>("Borrowed Basket");
        Open("SpecialOfferPack");
        Buy<SpecialOfferPackDesign>("Breakfast");
        // The two offers cost 60 and 57, so 117 ridudiv are gone in all.
        Assert.Equal(before - 60 - 57, visit.Ridudiv);
        Assert.False(visit.Ask(() =>
            Game.Stage.Find<NoviceSpecialOfferPackItemButton>()!.Object.GetAllBelow<Button>()
                .Single(static button => button.Object.Name == "priceButton").Interactable));
    }

    [Fact]
    public void Packs_of_the_second_day_can_be_bought_by_who_saw_those_of_the_first()
    {
        // Looking at the tab on the first day is part of the case: what was loaded then mustn't
        // decide what can be bought on the second.
        Open("SpecialOfferPack");
        Game.Do(() => Game.Stage.Find<NoviceActivityAllPanel>()!.HandleClose());
        Game.Run(1);
        visit.Player.Clock.Move(TimeSpan.FromDays(1));
        Game.Run(1);
        Game.Do(static () => NoviceActivityAllPanel.Open());
        Game.Settle(1);
        Open("SpecialOfferPack");
        Assert.True(visit.Ask(() =>
            Game.Stage.FindAll<NoviceSpecialOfferPackItemButton>()
                .Single(static card => card.Record.Title == "Toolbox").Object.GetAllBelow<Button>()
                .Single(static button => button.Object.Name == "priceButton").Interactable));
    }

    [Fact]
    public void A_tab_that_the_server_refuses_can_be_tried_again()
    {
        // Refuses only the request for the task list; other paths are answered as usual.
        server.Refuses = static path => path.EndsWith("Reg7Task-GetInfo.php", StringComparison.Ordinal);
        Open("Task");
        Assert.True(Game.IsShown("receiveText"));
        // Lifted before the second try, and also because the other tests of the class use the same
        // server.
        server.Refuses = static _ => false;
        Open("Task");
        Assert.True(Game.IsShown("collectButton"));
    }

    [Fact]
    public void The_window_closes_when_the_week_is_over()
    {
        // Seven days from the first lie beyond the week, and the window has to notice that by
        // itself within two seconds.
        visit.Player.Clock.Move(TimeSpan.FromDays(7));
        Game.Run(2);
        Assert.Null(Game.Stage.Find<NoviceActivityAllPanel>());
    }

    [Fact]
    public void Whoever_writes_about_the_game_is_thanked_once_wherever_they_look_meanwhile()
    {
        Game.Do(static () => ActivityManager.Instance.RequestCommentInvitationData(null));
        Game.Settle();
        Game.Open("CommentInvitationPanel");
        Assert.False(Game.IsShown("m_ReceivedImage"));
        // Pressed twice without waiting, then the panel is destroyed, opened anew and pressed a
        // third time. All three presses together may bring only one reward.
        for (int i = 0; i < 2; i++) Game.Do(() => Game.Stage.Find<CommentInvitationPanel>()!.EvaluateBtnClick());
        Game.Do(() => Game.Stage.Find<CommentInvitationPanel>()!.Object.Destroy());
        Game.Open("CommentInvitationPanel");
        Game.Run(1);
        Game.Do(() => Game.Stage.Find<CommentInvitationPanel>()!.EvaluateBtnClick());
        Game.Run(3);
        Game.Settle(1);
        Assert.True(Game.IsShown("m_ReceivedImage"));
        Assert.False(Game.IsShown("AlertPanel(Clone)"));
        // One reward is two parcels, so a second one would show in the count.
        Game.Await(() => visit.Aboard(Parcel + 1) == 0 && visit.Aboard(Parcel) == 2);
    }

    /// <summary>
    /// Needs the window to be open. The tab is found by the type name of its record, so "Task"
    /// picks the one with NoviceTaskData.
    /// </summary>
    private void Open(string activity)
    {
        Game.Do(() =>
            Game.Stage.Find<NoviceActivityAllPanel>()!.Object.GetAllBelow<NoviceTitleButton>()
                .Single(tab => tab.Record.GetType().Name == $"Novice{activity}Data").Pick());
        Game.Settle(1);
    }

    /// <summary>
    /// Presses the offer with this title and confirms the question. A notice that follows, such as
    /// the refusal of the coffee, stays open for the caller to read and close.
    /// </summary>
    private void Buy<TOffer>(string title) where TOffer : ActivityEntry
    {
        Game.Do(() => Game.Stage.FindAll<ActivityCell<TOffer>>().Single(card => card.Record.Title == title).ButtonClicked());
        Game.Run(1);
        Game.Click("okButton");
        Game.Settle(1);
    }
}
