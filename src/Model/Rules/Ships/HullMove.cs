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
        if (RoomSites.PromisedWith(hull, standing) is { } promised) MakeRoom(hull, standing, promised);
        return [.. moved.Select(entry => (entry.Value, standing.Contains(entry.Key) ? entry.Key.Cells : (CellBlock?)null))];
    }

    /// <summary>As few rooms as possible move aside. Nothing does when that doesn't help.</summary>
    private static void MakeRoom(ShipDesign hull, List<OvRoom> standing, RoomDesign promised)
    {
        if (RoomSites.BestFor(hull, standing, promised) != null) return;
        List<(OvRoom Room, CellBlock Place)>? aside = new CellBlock(0, 0, hull.Columns, hull.Rows).Cells
            .Select(cell => new CellBlock(cell.Column, cell.Row, promised.Columns, promised.Rows))
            .Where(goal => RoomPlacement.Fits(hull, promised, goal))
            .Select(goal => StepAside(hull, standing, promised, goal)).OfType<List<(OvRoom Room, CellBlock Place)>>()
            .MinBy(static moves => moves.Sum(static move => move.Place.Size));
        foreach ((OvRoom room, CellBlock place) in aside ?? []) (room.Column, room.Row) = (place.Column, place.Row);
    }

    /// <summary>Where the rooms in the way would go; null when one of them finds nothing, or nobody would come to the new one.</summary>
    private static List<(OvRoom Room, CellBlock Place)>? StepAside(ShipDesign hull, List<OvRoom> standing, RoomDesign promised,
        CellBlock goal)
    {
        OvRoom[] inTheWay = [.. standing.Where(room => room.Cells.Cells.Any(cell => goal.Contains(cell.Column, cell.Row)))];
        if (Array.Exists(inTheWay, static room => room.RoomDesign is null or { RoomType: RoomType.Lift })) return null;
        List<OvRoom> others = [.. standing.Except(inTheWay), RoomSites.At(promised, goal)];
        List<(OvRoom, CellBlock)> moves = [];
        foreach (OvRoom room in inTheWay.OrderByDescending(static room => room.Cells.Size))
        {
            if (RoomSites.BestFor(hull, others, room.RoomDesign!) is not { } place) return null;
            others.Add(RoomSites.At(room.RoomDesign!, place));
            moves.Add((room, place));
        }
        return RoomSites.LeadsTo(hull, others, promised, goal) ? moves : null;
    }
}
