using Orvane.Model.Rules.Ships;

namespace Orvane.Game.Home.Menus.Rooms;

/// <summary>How much a room holds of what it stores or makes, and how much it can hold.</summary>
internal readonly record struct RoomCharges(float Used, int Capacity)
{
    public float Share => Ratio.Of(Used, Capacity);

    /// <summary>What was paid for may lie on top of a full store.</summary>
    public override string ToString() => $"{Math.Max((int)Used, 0).ToWholeString()}/{Capacity.ToWholeString()}";

    /// <summary>Null for a room that does neither.</summary>
    public static RoomCharges? Of(OvMainRoom room)
    {
        if (room.RoomDesign is not { } design || !My.Place.Offers.HasUseOf(design)) return null;
        if (design.RoomType == RoomType.Storage) return OfStores(design);
        if (design.RoomType == RoomType.Recycling) return new(room.CapacityUsed, design.Capacity);
        if (design.ManufactureRate <= 0 && design.RefillCost.Length == 0) return null;

        if (design.ManufactureType == ItemType.Capacity)
            return new(Math.Min(room.CapacityUsed + Made(design.Capacity), design.Capacity), design.Capacity);
        if (design.ManufactureCapacity < 1 || design.RoomType == RoomType.Printer && !My.Place.Facilities.Prints)
            return new(room.CapacityUsed, design.Capacity);
        int held = design.RoomType == RoomType.Supply || design.ManufactureType is ItemType.Mineral or ItemType.Gas or ItemType.Ridudiv
            ? Production.Waiting(room, My.Now) : room.CapacityUsed;
        return new(held, design.ManufactureCapacity);

        int Made(int most) => Production.Amount(design.ManufactureRate, most, room.ManufactureStartDate, My.Now, default, 1);
    }

    /// <summary>All stores of the ship are one: nobody knows in which of them a thing lies.</summary>
    private static RoomCharges OfStores(RoomDesign design)
    {
        OvMainShip ship = My.Ship;
        return design.ManufactureType switch
        {
            ItemType.Equipment => new(ship.TotalItemSpaceUsed, ship.ItemCapacity),
            ItemType.Mineral => new(ship.TotalMinerals, ship.MineralCapacity),
            ItemType.Gas => new(ship.TotalGas, ship.GasCapacity),
            var type => new(ship.GetAllItemsByType(type).Sum(static item => item.Quantity), design.Capacity),
        };
    }
}
