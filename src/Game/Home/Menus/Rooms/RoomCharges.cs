using Orvane.Game.Net.Account;

namespace Orvane.Game.Home.Menus.Rooms;

/// <summary>How much a room holds of what it stores or makes, and how much it can hold.</summary>
internal readonly record struct RoomCharges(float Used, int Capacity)
{
    public float Share => Ratio.Of(Used, Capacity);
    public override string ToString() => $"{Math.Clamp((int)Used, 0, Math.Max(Capacity, 0)).ToWholeString()}/{Capacity.ToWholeString()}";

    /// <summary>Null for a room that does neither.</summary>
    public static RoomCharges? Of(OvMainRoom room)
    {
        if (room.RoomDesign is not { } design) return null;
        if (design.RoomType == RoomType.Storage) return new(StockOf(design.ManufactureType), design.Capacity);
        if (design.RoomType == RoomType.Recycling) return new(room.CapacityUsed, design.Capacity);
        if (design.ManufactureRate <= 0 && design.RefillCost.Length == 0) return null;

        float made = MathF.Truncate(design.ManufactureRate
            * (float)(My.Now - room.ManufactureStartDate).TotalSeconds);
        if (design.ManufactureType == ItemType.Capacity) return new(room.CapacityUsed + made, design.Capacity);
        bool isPrinter = design.RoomType == RoomType.Printer;
        if (design.ManufactureCapacity < 1 || isPrinter && UserManager.stationLogin) return new(room.CapacityUsed, design.Capacity);
        bool makesGoods = design.ManufactureType is ItemType.Mineral or ItemType.Gas
            || isPrinter && design.ManufactureType == ItemType.Ridudiv;
        return new(makesGoods ? made : room.CapacityUsed, design.ManufactureCapacity);
    }

    private static int StockOf(ItemType type)
    {
        OvMainShip ship = My.Ship;
        return type == ItemType.Equipment ? ship.TotalItemSpaceUsed : ship.GetAllItemsByType(type).Sum(item => item.Quantity);
    }
}
