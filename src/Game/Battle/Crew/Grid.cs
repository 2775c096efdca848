namespace Orvane.Game.Battle.Crew;

/// <summary>One cell of a ship. Columns and rows count from the top left.</summary>
public sealed class Grid
{
    /// <summary>The side of a cell.</summary>
    public const double GRID_WIDTH = 25;

    public Grid(ShipEntity? shipEntity, int id, int column, int row, int mask, bool flip)
    {
        (this.shipEntity, ID, this.column, this.row, this.mask) = (shipEntity, id, column, row, mask);
        double x = GRID_WIDTH * column + (GRID_WIDTH - (shipEntity?.Width ?? 0)) / 2;
        double y = (shipEntity?.Height ?? 0) / 2 - GRID_WIDTH * (row + 0.5);
        LocalPosition = new(new Vector2((float)(flip ? -x : x), (float)y));
    }

    public ShipEntity? shipEntity { get; }

    /// <summary>From 1, row by row.</summary>
    public int ID { get; }

    public int column { get; }
    public int row { get; }

    /// <summary>The kinds of room that may stand here, a bit for each.</summary>
    public int mask { get; }

    public bool IsActive { get; set; }

    /// <summary>What covers the cell.</summary>
    public RoomEntity? RoomEntity { get; set; }

    /// <summary>Its middle within the ship.</summary>
    public Vector2Double LocalPosition { get; }

    public Vector2Double WorldPosition => Pending.Noted(LocalPosition);

    public bool DoesContainsLift => RoomEntity?.RoomDesign?.RoomType == RoomType.Lift;

    /// <summary>
    /// True when the design cannot stand with its first cell here. A moving room may change places with one that has just its
    /// size and stands just there. The message tells the player why not.
    /// </summary>
    public bool IsAreaInvalid(RoomEntity? movingRoomEntity, RoomDesign roomDesign, ShipEntity shipEntity, out bool isValidForSwap,
        out string errorMessage)
    {
        Pending.Note();
        (isValidForSwap, errorMessage) = (false, "");
        return true;
    }
}
