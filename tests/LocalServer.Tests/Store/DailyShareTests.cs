using Orvane.Headless;
using Orvane.LocalServer;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Items;
using Orvane.Model.Shared.Enums;
using Player = Orvane.Headless.Player;

namespace Orvane.ServerTests.Store;

public sealed class DailyShareTests
{
    private readonly Player player = Player.AtHome(shipLevel: 5);

    [Fact]
    public void Whoever_sells_what_the_shop_has_today_gets_no_more_of_it_before_tomorrow()
    {
        player.Change<OvUser>(static user => user.Credits = 10_000);
        while (Today() is not { Quantity: > 1, GoodsEntry.resourceType: CurrencyType.Item, PriceEntry.resourceType: CurrencyType.Ridudiv })
            player.Clock.Move(TimeSpan.FromDays(1));
        LimitedOffer offer = Today();
        for (int count = 0; count < offer.Quantity; count++) Assert.Null(Buy(offer));
        Assert.True(player.Get<OvUser>().LastCatalogPurchaseDate >= player.Now.Date.AddDays(1));
        OvMainItem stack = player.All<OvMainItem>().Find(item => item.ItemDesignId == offer.GoodsEntry.resourceId)!;
        player.Change<OvMainItem>(static sold => sold.Quantity = 0, stack.ItemId);
        Assert.Equal("You have had your share of today. Others want some, too.", Buy(offer));

        player.Clock.Move(TimeSpan.FromDays(player.See(static own => own.World.Tables.All<LimitedOffer>().Count)));
        Assert.Null(Buy(offer));
    }

    private LimitedOffer Today() => player.See(static own => new DailyOffers(own.World).Limited);

    private string? Buy(LimitedOffer offer) =>
        player.Ask("/UserService/PurchaseCatalog2", ("argument", offer.GoodsEntry.resourceId)).Refusal();
}
