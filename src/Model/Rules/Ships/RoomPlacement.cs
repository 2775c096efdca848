using Orvane.Model.Designs.Rooms;
using Orvane.Model.Designs.Ships;
using Orvane.Model.Records.Ship;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Rules.Ships;

/// <summary>
/// Whether a room may stand somewhere on a ship. The reason is a
/// text for the player, before its translation; often there is none.
/// </summary>
public readonly record struct RoomPlacement(bool IsInvalid, bool IsSwap = false, string Reason = "")
{
    private static readonly RoomPlacement
        occupied = new(true),
        besideLift = new(IsInvalid: true, Reason: "You cannot place this lift here as there is another lift adjacent to it."),
        wrongCells = new(IsInvalid: true, Reason: "You cannot place this room here as the target grid does not support its room type.");

    /// <summary>
    /// Tries a design with its first cell at a place. A room that covers
    /// just the same cells there may change places with the moving one.
    /// </summary>
    /// <param name="moving">Null for a room that is bought.</param>
    public static RoomPlacement Test(OvShip ship, RoomDesign design, int column, int row, OvRoom? moving)
    {
        CellBlock goal = new(column, row, design.Columns, design.Rows);
        if (!ship.Geometry.Contains(goal)) return occupied;

        OvRoom[] others = [.. ship.Rooms.Where(room => room.RoomStatus != RoomStatus.Inventory && room.RoomId != moving?.RoomId)];
        OvRoom? partner = null;
        // Cell by cell: the player is told what is wrong with the first that doesn't do.
        foreach ((int x, int y) in goal.Cells)
        {
            if (partner == null && Array.Find(others, room => room.Cells.Contains(x, y)) is { RoomDesign: { } partnerDesign } found)
            {
                if (moving == null || found.Cells != goal) return occupied;
                partner = found;
                others = Array.FindAll(others, room => room != found);
                if (moving.RoomStatus != RoomStatus.Inventory)
                {
                    if (IsBesideLift(partnerDesign, moving.Cells, others)) return besideLift;
                    if (!moving.Cells.Cells.All(cell => Takes(ship, partnerDesign, cell.Column, cell.Row))) return wrongCells;
                }
            }
            if (!Takes(ship, design, x, y)) return wrongCells;
        }
        return IsBesideLift(design, goal, others) ? besideLift : new(IsInvalid: false, partner != null);
    }

    /// <summary>The hull has all the cells, and they are made for such rooms.</summary>
    public static bool Fits(ShipDesign hull, RoomDesign design, CellBlock goal) =>
        new ShipGeometry(hull.Columns, hull.Rows).Contains(goal)
        && goal.Cells.All(cell => (hull.Cells[cell.Column, cell.Row] & design.SupportedGridTypes) != 0);

    /// <summary>The cell is made for such rooms.</summary>
    private static bool Takes(OvShip ship, RoomDesign design, int column, int row) =>
        (ship.mask[column, row] & design.SupportedGridTypes) != 0;

    /// <summary>No two lifts stand side by side.</summary>
    private static bool IsBesideLift(RoomDesign design, CellBlock goal, OvRoom[] others) =>
        design.RoomType == RoomType.Lift && Array.Exists(others, room => room.RoomType == RoomType.Lift
            && (room.Cells.Contains(goal.Column - 1, goal.Row) || room.Cells.Contains(goal.Column + 1, goal.Row)));
}
