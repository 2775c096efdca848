namespace Orvane.Game.Engine.Media.Layouts;

/// <summary>Puts so many cells side by side and above each other, as large as they can be without changing their shape.</summary>
public sealed class GridFixedNumberCellResizer : GridAdjuster
{
    /// <summary>As the cell was designed.</summary>
    public Vector2 originalSize = new(48);

    public float cellPaddingX, cellPaddingY;
    public int fixedCellInRow = 1, fixedCellInColumn = 1;

    /// <summary>Cells keep their height as long as there is room for it.</summary>
    public bool keepNativeHeight;

    public bool ignorePaddingX, ignorePaddingY;

    protected override void Fit(Tiles grid, Vector2 room)
    {
        Vector2 gap = new(cellPaddingX, cellPaddingY);
        Vector2 count = new(fixedCellInRow, fixedCellInColumn);
        Vector2 most = (room - gap * (count - Vector2.One)) / count;
        Vector2 cell = most;
        if (keepNativeHeight) cell.Y = Math.Min(originalSize.Y, most.Y);
        else cell = originalSize * Math.Min(most.X / originalSize.X, most.Y / originalSize.Y);
        grid.Tile = cell;
        grid.Gap = gap;
        Vector2 spare = (room - cell * count - gap * (count - Vector2.One)) / 2;
        Insets old = grid.Padding;
        int across = (int)spare.X;
        int down = (int)spare.Y;
        grid.Padding = new(ignorePaddingX ? old.Left : across, ignorePaddingY ? old.Top : down, ignorePaddingX ? old.Right : across,
            ignorePaddingY ? old.Bottom : down);
    }
}
