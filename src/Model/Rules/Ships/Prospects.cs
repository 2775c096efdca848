using Orvane.Model.Designs.Rooms;
using Orvane.Model.Designs.Ships;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules.Offers;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Rules.Ships;

/// <summary>What the next ship level is good for. The captain's log says it each day, and a letter after the first refit.</summary>
public static class Prospects
{
    private static readonly string[] byShipLevel =
    [
        "The next ship level brings a second laser, a lab, and a drill that digs while you sleep.",
        "The next ship level brings a larger hull, a gym, and an embassy, with which you can join a fleet.",
        "The next ship level brings cannons, a teleporter, a second reactor, and cabins for more crew.",
        "The next ship level brings a larger hull, a second shield and a hangar.",
        "The next ship level brings androids and a second rocket rack.",
        "The next ship level brings a larger hull, and a cloak to hide it.",
        "The next ship level brings a third reactor, a Sticky Floor, and somebody who insults enemy guns.",
        "The next ship level brings the largest hull of your line, and the Sunlance for it.",
        "The next ship level brings a third rocket rack, and crew that learn up to level {HighestLevel}.",
    ];

    /// <summary>Null for the largest ships.</summary>
    public static string? After(int shipLevel) => byShipLevel.ElementAtOrDefault(shipLevel - 1);

    /// <summary>What that hull's level brings for battles, crew and fleet, and has no place there as the ship is built now.</summary>
    public static IEnumerable<RoomDesign> WithoutPlace(OvMainShip ship, ShipDesign next)
    {
        OvRoom[] rooms = [.. HullMove.Plan(ship.OvMainRooms, ship.ShipDesign!, next).Where(static entry => entry.Place != null)
            .Select(static entry => new OvRoom
                { RoomDesignId = entry.Room.RoomDesignId, Column = entry.Place!.Value.Column, Row = entry.Place.Value.Row })];
        return Lookups.Current.ListOf<OvRoomDesignPurchase>()
            .Where(step => step.Level == next.ShipLevel && PurchaseLimits.IsFor(step, Lookups.Current.CurrentUser?.UserType))
            .Select(static step => step.RoomDesign!)
            .Where(room => (room.PowerWanted > 0 || room.MaxPowerGenerated > 0
                    || room.RoomType is RoomType.Bedroom or RoomType.Research or RoomType.Training or RoomType.Council)
                && RoomSites.BestFor(next, rooms, room) == null);
    }
}
