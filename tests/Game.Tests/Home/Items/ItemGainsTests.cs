using Orvane.Game.Home.Items;

namespace Orvane.Game.Tests.Home.Items;

public sealed class ItemGainsTests
{
    [Fact]
    public void A_record_replaces_its_announcement_and_two_pieces_of_one_design_both_stay()
    {
        OvResourceGroup told = new(CurrencyType.Item, 1) { resourceId = 1141, rewardString = "item:1141x1" };
        OvResourceGroup money = new(CurrencyType.Mineral, 50);
        Assert.Equal([money, Piece(7), Piece(8, 2)], ItemGains.Merge([told, money], [Piece(7), Piece(8), Piece(8, 2)]), Same);

        static OvResourceGroup Piece(int id, int quantity = 1) => new(CurrencyType.Item, quantity) { resourceId = 1141, databaseId = id };
        static bool Same(OvResourceGroup one, OvResourceGroup other) =>
            (one.resourceType, one.databaseId, one.quantity) == (other.resourceType, other.databaseId, other.quantity);
    }
}
