/*
 * Plays the league's shop, arc purchase and stash through their panels, and checks the texts on
 * screen, the manager's data and what is aboard the ship. The constructor joins the league and
 * waits for the player's push channel, because goods are expected aboard without a reload. Open
 * shows a panel through its menu entry and Choose picks a good on a tab; the tests then press the
 * buttons themselves. The server is shared, but each test has a new player.
 */
using Orvane.Game.Net.Transport.Realtime;
using Orvane.Game.Regional.League;
using Orvane.Game.Regional.League.Shop;
using Orvane.Game.Social;
using Orvane.Game.Store.Bank;
using Orvane.Game.Tests.Home.Scene;
using Rest = Orvane.LocalServer.Rest;

namespace Orvane.Game.Tests.Regional.League.Shop;

/// <summary>Fifty star diamonds, thirty arcs, and a shop to spend them in.</summary>
public sealed class LeagueShopTests : IClassFixture<SharedRegion>
{
    private const int Parcels = 2, Coat = 3, Cup = 3714, CupPiece = 3715;

    private readonly RestartingServer server;
    private readonly HomeVisit visit;

    public LeagueShopTests(SharedRegion region)
    {
        server = region.Server;
        // The six pieces must be there before the visit begins, so that the stash shows them from
        // its first opening.
        visit = new(server: server,
            prepare: static player =>
                player.Do(static owner => owner.Receive(new(CurrencyType.Item, 6, CupPiece), Rest.Comes)));
        visit.Player.JoinLeague(visit.Game);
        visit.Ask(static () => MessageManager.Instance);
        Game.Do(static () => PusherManager.Instance.SetupPusher());
        // A message sent before the subscription stands would not reach this player, so no test
        // may buy anything earlier.
        Game.Await(() => visit.Ask(() => PusherManager.Instance.IsSubscribed($"private-user-{visit.Player.Id}")));
    }

    private Bench Game => visit.Game;

    [Fact]
    public void A_good_is_paid_for_leaves_the_shelf_and_comes_aboard()
    {
        Open(LeagueMenus.OpenShop);
        Choose("goodsTab", Parcels);
        Assert.Equal("Buy Parcel x3 for 2 star diamonds?", Game.TextOf("OptionPanel(Clone)/content"));
        Game.Click("okButton");
        Game.Settle(1);
        Assert.Equal("48", Game.TextOf("starDrillText"));
        // The shelf is checked in the manager's own shop data, which has to follow the purchase
        // without the shop being opened again.
        Assert.Equal(4,
            visit.Ask(() =>
                ChinaLeagueManager.Instance.ChinaLeagueShopInfo!.StoreItemList.Single(static good => good.StoreItemId == Parcels).Stock));
        Game.Await(() => visit.Aboard(3711) == 3);
    }

    [Fact]
    public void What_is_bought_just_after_the_server_was_away_comes_aboard()
    {
        // The restart cuts the push connection. The five seconds give the game time to notice and
        // recover before the purchase, whose goods must still arrive.
        server.Restart();
        Game.Run(5);
        Open(LeagueMenus.OpenShop);
        Choose("goodsTab", Parcels);
        Game.Click("okButton");
        Game.Await(() => visit.Aboard(3711) == 3);
    }

    [Fact]
    public void The_league_shop_says_why_a_good_cannot_be_bought()
    {
        Open(LeagueMenus.OpenShop);
        Choose("goodsTab", Coat);
        Game.Click("okButton");
        Game.Run(1);
        // The coat costs more than the 50 diamonds at hand, so confirming leads to the packs
        // instead of a purchase. With 20 more, the same steps succeed.
        Assert.True(Game.IsShown("packList"));
        visit.Player.Do(static owner => owner.Receive(new(CurrencyType.Item, 20, 61), Rest.Comes));
        // The new balance has to reach the open panel by itself; choosing the coat earlier would
        // judge it by the old 50.
        Game.Await(() => Game.TextOf("starDrillText") == "70");
        Choose("goodsTab", Coat);
        Game.Click("okButton");
        Game.Settle();
        Game.Await(() => visit.Aboard(1241) == 1);
        // The coat is now aboard, so the limit of one, not the price, is what stops a second.
        Choose("goodsTab", Coat);
        Assert.Contains("Coat (at most 1)", Game.TextOf("message"));
    }

    [Fact]
    public void Diamonds_become_arcs_at_the_servers_rate()
    {
        Open(LeagueMenus.AddElectricArc);
        for (int i = 0; i < 3; i++) Game.Click("moreButton");
        // The panel starts at one diamond, so three presses make four. At three arcs each that is
        // 12 arcs, and 50 - 4 leaves 46; after the purchase 30 + 12 gives 42.
        Assert.Equal(("12", "46 left"), (Game.TextOf("electricArcText"), Game.TextOf("leftStarDiamondText")));
        Game.Click("buyButton");
        Game.Settle(1);
        Assert.Equal((42, 46),
            visit.Ask(static () =>
                (ChinaLeagueManager.Instance.ChinaLeagueMainData!.ElectricArc,
                    ChinaLeagueManager.Instance.ChinaLeagueMainData.StarDiamond)));
        Assert.Null(Game.Stage.Find<ChinaLeagueBuyElectricArcPanel>());
    }

    [Fact]
    public void A_pack_is_shown_closely_before_it_fills_the_purse_once()
    {
        Open(LeagueMenus.OpenShop);
        Game.Click("packsTab");
        Game.Run(1);
        Game.Click("packList/priceButton");
        Game.Run(1);
        Assert.Contains("The hanky stays here.", Game.TextOf("BankPurchaseInfoPanel(Clone)/descriptionText"));
        Game.Click("purchaseButton");
        Game.Run(1);
        Game.Click("okButton");
        Game.Settle(2);
        // The pack adds three diamonds to the 50.
        Assert.Equal("53", Game.TextOf("starDrillText"));
        // A card may remain in the tree while hidden, so the check asks for one that is both shown
        // and has the title.
        Assert.DoesNotContain(Game.Named("packList").GetAllBelow<BankPanelPurchaseButton>(),
            static card => card.Object.IsShown && card.Record.Title.Contains("Hanky"));
    }

    [Fact]
    public void Pieces_make_something_whole_and_are_gone()
    {
        Open(LeagueMenus.OpenStash);
        Assert.True(Game.IsShown("noneImage"));
        Game.Click("itemsTab");
        Game.Run(0.2f);
        Assert.Equal("You have 6", Game.TextOf("fragmentNumText"));
        Game.Click("blendButton");
        Game.Run(1);
        Game.Click("upgradeCombineButton");
        Game.Settle(1);
        // One cup takes all six pieces. With none left over, the stash goes back to its empty
        // picture.
        Assert.Equal((1, 0), (visit.Aboard(Cup), visit.Aboard(CupPiece)));
        Assert.True(Game.IsShown("noneImage"));
    }

    private void Open(Action door)
    {
        Game.Do(door);
        Game.Settle(1);
    }

    private void Choose(string tab, int good)
    {
        // The cards need a moment to be built after the tab changes. Single then throws if the
        // good has no card or several, so a wrong tab fails here and not later.
        Game.Click(tab);
        Game.Run(0.2f);
        Game.Do(() =>
            Game.Stage.Find<ChinaLeagueShopPanel>()!.Object.GetAllBelow<ChinaLeagueShopItem>()
                .Single(card => card.Record.StoreItemId == good).Pick());
        Game.Run(1);
    }
}
