using Orvane.Model.Designs.Items;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules.Offers;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Tests.Rules.Offers;

public sealed class PurchaseLimitTests
{
    private const int Relic = 7;

    [Theory]
    [InlineData(5, 3, 2)]
    [InlineData(5, 5, 0)]
    [InlineData(0, 3, int.MaxValue)]
    public void A_merchant_brings_no_more_of_a_thing_than_one_may_have(int most, int held, int room)
    {
        OvMainShip ship = new TestWorld().With(Relic, new ItemDesign { ItemDesignId = Relic, MaxCount = most }).Board(shipLevel: 1);
        ship.OvMainItems.Add(new() { ItemId = Relic, ItemDesignId = Relic, Quantity = held });
        Assert.Equal(room, PurchaseLimits.RoomFor(ship, new(CurrencyType.Item, 1, Relic)));
    }
}
