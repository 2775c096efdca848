namespace Orvane.Game.Engine.Media.Layouts;

/// <summary>Gives the cells of a grid the size of another object, within limits.</summary>
public sealed class GridCellResizer : GridAdjuster
{
    public bool resizeGridCellWidth, resizeGridCellHeight, shouldClampWidth, shouldClampHeight;
    public Vector2 sizeClamp;

    /// <summary>Taken off on both sides each time, also from a length that is not the other object's.</summary>
    public Vector2 padding;

    protected override void Fit(Tiles grid, Vector2 room)
    {
        Vector2 cell = new Vector2(resizeGridCellWidth ? room.X : grid.Tile.X, resizeGridCellHeight ? room.Y : grid.Tile.Y) - 2 * padding;
        if (shouldClampWidth) cell.X = Math.Clamp(cell.X, 0, sizeClamp.X);
        if (shouldClampHeight) cell.Y = Math.Clamp(cell.Y, 0, sizeClamp.Y);
        grid.Tile = cell;
    }
}
