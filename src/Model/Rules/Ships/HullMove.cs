using Orvane.Model.Designs.Ships;
using Orvane.Model.Records.Ship;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Rules.Ships;

/// <summary>Where the rooms of a ship go when it gets another hull.</summary>
public static class HullMove
{
    /// <summary>How many cells away a gun still finds its mount: hulls grow around their rooms, and the mounts move outward.</summary>
    private const int Reach = 3;

    /// <summary>
    /// All rooms that aren't in the store. One whose cells are gone takes the nearest free ones; where there are none it has no place.
    /// </summary>
    public static List<(OvMainRoom Room, CellBlock? Place)> Plan(IEnumerable<OvMainRoom> rooms, ShipDesign old, ShipDesign hull)
    {
        bool grows = hull.RequiredShipDesignId == old.ShipDesignId;
        (int columns, int rows) = grows ? (hull.UpgradeOffsetColumns, hull.UpgradeOffsetRows) : default;
        List<(OvMainRoom Room, CellBlock Cells)> moved =
        [
            .. rooms.Where(static room => room.ServerRoomStatus != RoomStatus.Inventory)
                .Select(room => (room, room.Cells with { Column = room.Column + columns, Row = room.Row + rows })),
        ];
        List<(OvMainRoom Room, CellBlock? Place)> plan =
            [.. moved.Where(entry => Stays(entry.Room, entry.Cells)).Select(static entry => (entry.Room, (CellBlock?)entry.Cells))];
        foreach ((OvMainRoom room, CellBlock cells) in moved.Where(entry => !Stays(entry.Room, entry.Cells)))
            plan.Add((room, Nearest(hull, room, cells, plan)));
        return plan;

        bool Stays(OvMainRoom room, CellBlock cells) => room.RoomDesign is { } design && RoomPlacement.Fits(hull, design, cells);
    }

    private static CellBlock? Nearest(ShipDesign hull, OvMainRoom room, CellBlock old, List<(OvMainRoom Room, CellBlock? Place)> plan)
    {
        if (room.RoomDesign is not { RoomType: not RoomType.Lift } design) return null;
        IEnumerable<CellBlock> near =
            from row in Enumerable.Range(old.Row - Reach, (2 * Reach) + 1)
            from column in Enumerable.Range(old.Column - Reach, (2 * Reach) + 1)
            let place = old with { Column = column, Row = row }
            where RoomPlacement.Fits(hull, design, place)
                && !plan.Exists(other => other.Place is { } taken && taken.Cells.Any(cell => place.Contains(cell.Column, cell.Row)))
            orderby Math.Abs(column - old.Column) + Math.Abs(row - old.Row)
            select place;
        return near.Select(static place => (CellBlock?)place).FirstOrDefault();
    }
}
