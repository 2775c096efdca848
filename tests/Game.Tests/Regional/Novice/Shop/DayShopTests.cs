/*
 * Buys single things and the whole stock in the shop of the day and compares the ridudiv spent
 * with the listed prices. The constructor opens the shop, so each test begins inside it with a new
 * visit. Touch presses a card by its place in the manager's list and PriceOf reads the price at
 * the same place, so both speak of the same thing.
 */
using Orvane.Game.Regional.LiveOps;
using Orvane.Game.Regional.LiveOps.Entrances;
using Orvane.Game.Regional.Novice.Shop;
using Orvane.Game.Tests.Home.Scene;

namespace Orvane.Game.Tests.Regional.Novice.Shop;

/// <summary>The shop of the day, with a ship of level 3.</summary>
public sealed class DayShopTests : IClassFixture<SharedRegion>
{
    /// <summary>
    /// A place in riduDivStoreItems, counted from 0, and not an item's id.
    /// </summary>
    private const int BorrowedTime = 3;

    /// <summary>Nothing that their laboratory finds out takes half as long as that thing saves.</summary>
    private const string Objection = "No research in your laboratory takes so long.";

    private readonly RestartingServer server;
    private readonly HomeVisit visit;

    public DayShopTests(SharedRegion region)
    {
        server = region.Server;
        visit = new(3, server: server);
        Game.Do(static () => ActivityMenus.Open(ChinaActivityType.RiduDivStore));
        Game.Settle(1.5f);
    }

    private Bench Game => visit.Game;

    [Fact]
    public void What_is_there_can_be_bought_alone_or_all_at_once_but_never_more()
    {
        int before = visit.Ridudiv;
        Touch(BorrowedTime);
        Assert.Contains(Objection, Game.TextOf("OptionPanel(Clone)/content"));
        // The objection is only a warning; pressing okButton buys the thing all the same.
        Game.Click("OptionPanel(Clone)/okButton");
        Game.Settle(1.5f);
        Assert.Equal(before - PriceOf(BorrowedTime), visit.Ridudiv);

        // Asked after the first purchase, so what was bought already is missing from Remain. Two
        // left at 30 and one at 50 would make 110.
        int all = visit.Ask(static () =>
            ActivityManager.Instance.availableRiduDivStoreItems.Sum(static item => int.Parse(item.Remain!) * int.Parse(item.Price!)));
        Game.Click("buyAllButton");
        Game.Run(1);
        Assert.Contains($"{all} ", Game.TextOf("OptionPanel(Clone)/content"));
        Assert.Contains($"\nBorrowed Time:\n<color=yellow>{Objection}", Game.TextOf("OptionPanel(Clone)/content"));
        Game.Click("OptionPanel(Clone)/okButton");
        Game.Settle(1.5f);
        Assert.Equal(before - PriceOf(BorrowedTime) - all, visit.Ridudiv);

        // Nothing is left after buying everything, so a notice comes in place of the question.
        Touch(BorrowedTime);
        Assert.Contains("all for today", Game.TextOf("AlertPanel(Clone)/message"));
    }

    [Fact]
    public void Some_things_wait_for_a_larger_ship()
    {
        Assert.Equal("Ship level 4", Game.TextOf("lockImg/limitText"));
        Touch(4);
        Assert.Contains("4", Game.TextOf("AlertPanel(Clone)/message"));
    }

    [Fact]
    public void The_shop_closes_with_the_day_and_asks_no_longer_about_what_it_had()
    {
        Game.Click("buyAllButton");
        Game.Run(1);
        Assert.True(Game.IsShown("OptionPanel(Clone)"));
        // The day ends while the question is still open and unanswered. Shop and question both
        // have to go, or a purchase from yesterday's stock could still be confirmed.
        visit.Player.Clock.Move(TimeSpan.FromDays(1));
        Game.Run(2);
        Assert.Null(Game.Stage.Find<RiduDivStorePanel>());
        Assert.False(Game.IsShown("OptionPanel(Clone)"));
    }

    private void Touch(int place)
    {
        // The card is found by its record and not by its position on screen. Single throws if no
        // card or more than one shows that record.
        Game.Do(() =>
            Game.Stage.FindAll<RiduDivStorePurchaseButton>()
                .Single(card => card.Record == ActivityManager.Instance.riduDivStoreItems[place]).ButtonClicked());
        Game.Run(1);
    }

    private int PriceOf(int place) => visit.Ask(() => int.Parse(ActivityManager.Instance.riduDivStoreItems[place].Price!));
}
