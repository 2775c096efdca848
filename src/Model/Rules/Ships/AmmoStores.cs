using Orvane.Model.Records.Items;
using Orvane.Model.Records.Progress;
using Orvane.Model.Records.Ship;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Rules.Ships;

/// <summary>The ammunition that finds no room any more when one of its stores leaves the ship, with all that is being made there.</summary>
public static class AmmoStores
{
    public static int CountLost(OvMainShip ship, OvMainRoom leaving) =>
        leaving.ManufactureItemQueue.Sum(entry => entry.quantity) + Excess(ship, leaving).Sum(loss => loss.Quantity);

    /// <summary>Throws the ammunition away, and names the stacks that have changed.</summary>
    public static List<OvItem> Drop(OvMainShip ship, OvMainRoom leaving)
    {
        List<(OvItem Item, int Quantity)> excess = Excess(ship, leaving);
        if (leaving.RoomDesign is { IsAmmoRoom: true }) leaving.ManufactureString = "";
        foreach ((OvItem item, int quantity) in excess) item.Quantity -= quantity;
        return excess.ConvertAll(loss => loss.Item);
    }

    /// <summary>What no longer fits when the room has gone. The simplest kinds go first.</summary>
    private static List<(OvItem Item, int Quantity)> Excess(OvMainShip ship, OvMainRoom leaving)
    {
        if (leaving.RoomDesign is not { IsAmmoRoom: true } design) return [];
        OvMainRoom[] others = [.. ship.OvMainRooms.Where(room => room != leaving && room.RoomStatus != RoomStatus.Building
            && room.RoomDesign?.Makes(design.ManufactureType, design.ItemRank) == true)];
        int tooMuch = ship.GetTotalStorageUsedForItemType(design.ManufactureType, design.ItemRank, design.Level)
            + others.Sum(room => room.ManufactureSpaceUsed) - others.Sum(room => room.RoomDesign!.Capacity);
        IReadOnlyList<OvResearch> researches = Lookups.Current.Of(ship).ListOf<OvResearch>();
        List<(OvItem, int)> lost = [];
        foreach (OvItem item in ship.GetItemsByTypeAndRank(design.ManufactureType, design.ItemRank, getAvailableOnly: true)
            .OrderBy(item => item.ItemDesignId))
        {
            if (tooMuch <= 0) break;
            if (item.ItemDesign is not { ItemSpace: > 0 } ammo || !researches.Fulfill(ammo.RequiredResearchDesignId)
                || ammo.MinRoomLevel > design.Level) continue;
            int quantity = Math.Min(item.Quantity, (tooMuch + ammo.ItemSpace - 1) / ammo.ItemSpace);
            lost.Add((item, quantity));
            tooMuch -= quantity * ammo.ItemSpace;
        }
        return lost;
    }
}
