/*
 * Flattens a supply day into one array of resource groups, which the panels use for display and
 * for finding new crew. Characters and rooms count 1 per entry; only items carry a quantity.
 */
namespace Orvane.Game.Regional.League.Supplies;

public static class SupplyGoods
{
    /// <summary>All that a day brings: people first, then things, then rooms.</summary>
    public static OvResourceGroup[] Goods(this DailySuppliesSetting day) =>
    [
        .. day.TheCharacters.Select(static member =>
            new OvResourceGroup(CurrencyType.Character, 1, member.CharacterDesignId)),
        .. day.TheItems.Select(static item => new OvResourceGroup(CurrencyType.Item, item.Quantity, item.ItemDesignId)),
        .. day.TheRooms.Select(static room => new OvResourceGroup(CurrencyType.Room, 1, room.RoomDesignId)),
    ];
}
