using Orvane.Game.Entities.Rooms;
using Orvane.Model.Rules.Ships;

namespace Orvane.Game.Entities.Ship;

/// <summary>One cell of a ship. Columns and rows count from the top left.</summary>
public sealed partial class Grid
{
    /// <summary>The side of a cell.</summary>
    public const double GRID_WIDTH = ShipGeometry.CellSize;

    public Grid(ShipEntity? shipEntity, int id, int column, int row, int mask, bool flip)
    {
        this.shipEntity = shipEntity;
        ID = id;
        this.column = column;
        this.row = row;
        this.mask = mask;
        IsActive = mask != 0;
        LocalPosition = ((shipEntity?.OvShip?.Geometry ?? default) with { IsMirrored = flip }).CenterOf(column, row);
    }

    [Sync] public ShipEntity? shipEntity { get; }

    /// <summary>From 1, row by row.</summary>
    [Sync] public int ID { get; }

    public int column { get; }
    public int row { get; }

    /// <summary>The kinds of room that may stand here, a bit for each.</summary>
    public int mask { get; }

    /// <summary>The hull has a cell here.</summary>
    [NoSync] public bool IsActive { get; set; }

    /// <summary>What covers the cell.</summary>
    [NoSync] public RoomEntity? RoomEntity { get; set; }

    /// <summary>The cell's middle, counted from the ship's.</summary>
    public Vector2Double LocalPosition { get; }

    public bool DoesContainsLift => RoomEntity?.RoomDesign?.RoomType == RoomType.Lift;

    /// <summary>
    /// True when the design cannot stand with its first cell here. A moving room may change places with one that has just its
    /// size and stands just there. The message tells the player why not.
    /// </summary>
    public bool IsAreaInvalid(RoomEntity? movingRoomEntity, RoomDesign roomDesign, ShipEntity shipEntity, out bool isValidForSwap,
        out string errorMessage)
    {
        RoomPlacement placement = shipEntity.OvShip is { } ship
            ? RoomPlacement.Test(ship, roomDesign, column, row, movingRoomEntity?.MovingRoom)
            : new(true);
        isValidForSwap = placement.IsSwap;
        errorMessage = Lookups.Current.Translate(placement.Reason);
        return placement.IsInvalid;
    }
}
