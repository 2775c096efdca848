using Orvane.Model.Designs.Rooms;
using Orvane.Model.Designs.Ships;
using Orvane.Model.Records.Ship;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Rules.Ships;

/// <summary>Where the rooms of a ship go when it gets another hull.</summary>
public static class HullMove
{
    /// <summary>
    /// All rooms that aren't in the store. Hulls grow around their rooms, and the mounts move outward: one whose cells are gone goes where
    /// one just bought would, the largest first. Where nothing is free it has no place.
    /// </summary>
    public static List<(OvMainRoom Room, CellBlock? Place)> Plan(IEnumerable<OvMainRoom> rooms, ShipDesign old, ShipDesign hull)
    {
        bool grows = hull.RequiredShipDesignId == old.ShipDesignId;
        (int columns, int rows) = grows ? (hull.UpgradeOffsetColumns, hull.UpgradeOffsetRows) : default;
        // The rooms themselves stay where they are until the hull is there.
        Dictionary<OvRoom, OvMainRoom> moved = rooms.Where(static room => room.ServerRoomStatus != RoomStatus.Inventory)
            .ToDictionary(room => new OvRoom
                { RoomId = room.RoomId, RoomDesignId = room.RoomDesignId, Column = room.Column + columns, Row = room.Row + rows });
        List<OvRoom> standing =
            [.. moved.Keys.Where(room => room.RoomDesign is { } design && RoomPlacement.Fits(hull, design, room.Cells))];
        foreach (OvRoom room in moved.Keys.Except(standing).OrderByDescending(static room => room.Cells.Size).ToArray())
        {
            if (room.RoomDesign is not { RoomType: not RoomType.Lift } design
                || RoomSites.BestFor(hull, standing, design) is not { } place) continue;
            (room.Column, room.Row) = (place.Column, place.Row);
            standing.Add(room);
        }
        return [.. moved.Select(entry => (entry.Value, standing.Contains(entry.Key) ? entry.Key.Cells : (CellBlock?)null))];
    }
}
