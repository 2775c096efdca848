/*
 * Buys daily offers and a prize through the server's own requests, as a player with ship level 5,
 * and reads the refusal: null means that the purchase went through. Both tests move the player's
 * clock day by day until the offer is of the kind they need. Today asks the rules for that offer,
 * and Buy names it to the server by the resource id of its goods.
 */
using Orvane.Headless;
using Orvane.LocalServer;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Crew;
using Orvane.Model.Rules.Crew;
using Orvane.Model.Shared.Enums;
using Player = Orvane.Headless.Player;

namespace Orvane.ServerTests.Store;

public sealed class DailyShareTests
{
    private readonly Player player = Player.AtHome(shipLevel: 5);

    [Fact]
    public void Everybody_gets_their_share_of_a_day_whatever_they_have_already()
    {
        player.Change<OvUser>(static user => user.Credits = 10_000);
        // A quantity above 1 makes the loop below buy more than once. This ends only if the tables
        // hold such an offer.
        while (Today() is not { Quantity: > 1, GoodsEntry.resourceType: CurrencyType.Item, PriceEntry.resourceType: CurrencyType.Ridudiv })
            player.Clock.Move(TimeSpan.FromDays(1));
        LimitedOffer offer = Today();
        for (int count = 0; count < offer.Quantity; count++) Assert.Null(Buy(offer));
        Assert.True(player.Get<OvUser>().LastCatalogPurchaseDate >= player.Now.Date.AddDays(1));
        Assert.Equal("You have had your share of today. Others want some, too.", Buy(offer));

        // Buy sends the goods of the earlier offer, so as many days pass as the table has rows and
        // that same offer is expected again.
        player.Clock.Move(TimeSpan.FromDays(player.See(static own => own.World.Tables.All<LimitedOffer>().Count)));
        Assert.Null(Buy(offer));
    }

    [Fact]
    public void Nobody_pays_for_somebody_whom_their_full_ship_cannot_take()
    {
        const int Referee = 2001;
        const string Full = "Your ship is full. Please let somebody go first.";
        player.Change<OvUser>(static user => (user.Credits, user.TournamentRewardPoints) = (10_000, 1000));
        while (Today().GoodsEntry.resourceType != CurrencyType.Character) player.Clock.Move(TimeSpan.FromDays(1));
        player.Do(static own =>
        {
            while (!CrewPlaces.IsFull(own.Ship)) own.Receive(new(CurrencyType.Character, 1, 101), Rest.Comes);
        });
        // Both ways to pay must refuse, and the balances below show that neither took anything
        // first.
        Assert.Equal((Full, Full), (Buy(Today()), BuyPrize()));
        Assert.Equal((10_000, 1000), (player.Get<OvUser>().Credits, player.Get<OvUser>().Points));
        // One place is enough: the prize refused above now goes through.
        player.Do(static own => own.Delete(own.All<OvMainCharacter>()[^1]));
        Assert.Null(BuyPrize());

        string? BuyPrize() => player.Ask("/RewardService/BuyReward2", ("rewardDesignId", Referee)).Refusal();
    }

    private LimitedOffer Today() => player.See(static own => new DailyOffers(own.World).Limited);

    private string? Buy(LimitedOffer offer) =>
        player.Ask("/UserService/PurchaseCatalog2", ("argument", offer.GoodsEntry.resourceId)).Refusal();
}
