using Orvane.Model.Records.Battle;

namespace Orvane.Model.Rules.Ships;

/// <summary>
/// Where things stand on a ship. Cells count from the top left. Positions are in pixels from the ship's middle, upward. A ship that is
/// drawn mirrored has the same cells at other positions.
/// </summary>
public readonly record struct ShipGeometry(int Columns, int Rows, bool IsMirrored = false)
{
    /// <summary>The side of a cell.</summary>
    public const int CellSize = 25;

    /// <summary>
    /// The distance from the middle of a room's left edge to its doors: the back one behind the crew, the front one before it.
    /// </summary>
    private static readonly Vector2Double backDoor = new(6.5, -5), frontDoor = new(3, -5);

    /// <summary>A car hangs this much above the middle of its lowest cell.</summary>
    public static readonly Vector2Double LiftCar = new(0, 7);

    public double Width => Columns * CellSize;
    public double Height => Rows * CellSize;

    public bool Contains(int column, int row) => column >= 0 && column < Columns && row >= 0 && row < Rows;

    public bool Contains(CellBlock block) =>
        Contains(block.Column, block.Row) && Contains(block.Column + block.Columns - 1, block.FloorRow);

    public Vector2Double CenterOf(int column, int row) => CenterOf(new CellBlock(column, row, 1, 1));

    public Vector2Double CenterOf(CellBlock block)
    {
        double fromLeft = (block.Column + (block.Columns / 2.0)) * CellSize;
        double fromTop = (block.Row + (block.Rows / 2.0)) * CellSize;
        return new(IsMirrored ? (Width / 2) - fromLeft : fromLeft - (Width / 2), (Height / 2) - fromTop);
    }

    /// <summary>The cell under a position. Beside the ship it is one that the ship doesn't contain.</summary>
    public (int Column, int Row) CellAt(Vector2Double position)
    {
        double fromLeft = (Width / 2) + (IsMirrored ? -position.x : position.x);
        double fromTop = (Height / 2) - position.y;
        return ((int)Math.Floor(fromLeft / CellSize), (int)Math.Floor(fromTop / CellSize));
    }

    /// <summary>
    /// Where a crew member stands in a room. Places count from the room's first column, and go on beyond a full room.
    /// </summary>
    public (int Column, int Row) FloorCell(CellBlock room, int place) =>
        (Math.Min(room.Column + place, Columns - 1), Math.Min(room.FloorRow, Rows - 1));

    /// <summary>The middle of a room's doors. They stand on the left, on a mirrored ship on the right.</summary>
    public (Vector2Double Back, Vector2Double Front) DoorsOf(CellBlock room)
    {
        Vector2Double centre = CenterOf(room);
        double side = IsMirrored ? -1 : 1;
        double toEdge = room.Columns * CellSize / 2.0;
        return (At(backDoor), At(frontDoor));

        Vector2Double At(Vector2Double door) => centre + new Vector2Double(side * (door.x - toEdge), door.y);
    }
}
