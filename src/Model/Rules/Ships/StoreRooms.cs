using Orvane.Model.Designs.Items;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules.Crew;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Rules.Ships;

/// <summary>What a ship's stores can take of a reward.</summary>
public static class StoreRooms
{
    /// <summary>How much more of it the ship can store.</summary>
    public static int PlaceFor(OvShip ship, ItemType product) => product switch
    {
        ItemType.Mineral => Math.Max(0, ship.MineralCapacity - ship.TotalMinerals),
        ItemType.Gas => Math.Max(0, ship.GasCapacity - ship.TotalGas),
        _ => int.MaxValue,
    };

    /// <summary>As much of the goods as the ship can store.</summary>
    public static OvResourceGroup Fitting(OvShip ship, OvResourceGroup goods) => new(goods)
    {
        quantity = Math.Min(goods.quantity, goods.resourceType switch
        {
            CurrencyType.Mineral => PlaceFor(ship, ItemType.Mineral),
            CurrencyType.Gas => PlaceFor(ship, ItemType.Gas),
            _ => int.MaxValue,
        }),
    };

    /// <summary>How many units of storage are free for such things.</summary>
    public static int SpaceFor(OvShip ship, ItemDesign design) => design.ItemType switch
    {
        ItemType.Mineral or ItemType.Gas => PlaceFor(ship, design.ItemType),
        ItemType.Equipment => ship.ItemSpaceRemaining,
        _ => ship.GetMaxStorageSpaceForAmmo(design) - ship.GetTotalStorageSpaceUsedForAmmo(design),
    };

    /// <summary>Something of it can come aboard. What is paid for may then lie on top of the rest.</summary>
    public static bool HasPlaceFor(OvShip ship, OvResourceGroup goods) => goods.resourceType switch
    {
        CurrencyType.Gas => ship.TotalGas < ship.GasCapacity,
        CurrencyType.Mineral => ship.TotalMinerals < ship.MineralCapacity,
        CurrencyType.Item => Lookups.Current.Find<ItemDesign>(goods.resourceId) is not { ItemType: ItemType.Equipment, ItemSpace: > 0 }
            || ship.TotalItemSpaceUsed < ship.ItemCapacity,
        CurrencyType.Character => !CrewPlaces.IsFull(ship),
        _ => true,
    };

    /// <summary>Those of several purchases that find a place, one after the other.</summary>
    public static IEnumerable<T> Fitting<T>(OvShip ship, IEnumerable<T> purchases, Func<T, IEnumerable<OvResourceGroup>> goodsOf)
    {
        int used = ship.TotalItemSpaceUsed;
        foreach (T purchase in purchases)
        {
            int space = goodsOf(purchase).Sum(static goods => goods.resourceType == CurrencyType.Item
                && Lookups.Current.Find<ItemDesign>(goods.resourceId) is { ItemType: ItemType.Equipment } design
                ? design.ItemSpace * goods.quantity : 0);
            if (space > 0 && used >= ship.ItemCapacity) continue;
            used += space;
            yield return purchase;
        }
    }

    /// <summary>How much of the goods a store can't take that has place for some of them.</summary>
    public static int Lost(OvShip ship, OvResourceGroup goods) => goods.resourceType switch
    {
        CurrencyType.Gas => Lost(ship.TotalGas, ship.GasCapacity, goods.quantity),
        CurrencyType.Mineral => Lost(ship.TotalMinerals, ship.MineralCapacity, goods.quantity),
        CurrencyType.Item when Lookups.Current.Find<ItemDesign>(goods.resourceId)
            is { ItemType: ItemType.Equipment, ItemSpace: > 0 and var space } =>
            Lost(ship.TotalItemSpaceUsed, ship.ItemCapacity, goods.quantity, space),
        _ => 0,
    };

    /// <summary>How many pieces would be lost, each of which takes so much space.</summary>
    public static int Lost(int used, int capacity, int quantity, int space = 1)
    {
        long tooMuch = used + (long)quantity * space - capacity;
        return tooMuch <= 0 ? 0 : (int)Math.Min(quantity, (tooMuch + space - 1) / space);
    }
}
