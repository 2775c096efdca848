using Orvane.Model.Records.Ship;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Rules.Ships;

/// <summary>Filling up the charges of a room: some are bought, others come back by themselves and can only be hurried.</summary>
public static class RoomRefill
{
    /// <summary>The price in gas, at the fleet's starbase in supplies; 0 where nothing can be bought.</summary>
    public static int Price(OvRoom room) =>
        room.RoomDesign is { RefillCost: [var charge, ..] } design ? charge.quantity * Math.Max(0, design.Capacity - room.CapacityUsed) : 0;

    /// <summary>Seconds until all charges are back; 0 when they are, or never come by themselves.</summary>
    public static int SecondsLeft(OvRoom room, DateTime now)
    {
        if (room.RoomDesign is not { RefillCost.Length: 0, ManufactureType: ItemType.Capacity, ManufactureRate: > 0 } design) return 0;
        int missing = design.Capacity - room.CapacityUsed
            - Production.Amount(design.ManufactureRate, design.Capacity, room.ManufactureStartDate, now, default, 1);
        return missing < 1 ? 0 : (int)(missing / design.ManufactureRate);
    }
}
