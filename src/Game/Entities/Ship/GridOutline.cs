/*
 * Paints the outlines of a ship's active cells into one byte buffer and hangs it under the given
 * layer as a single image. ShipFigure.ShowGrids empties that layer first, since Draw only adds.
 * Nothing is kept between calls, so a cell that changes later shows only after another call.
 */
namespace Orvane.Game.Entities.Ship;

/// <summary>Draws the borders of a ship's cells into one picture.</summary>
internal static class GridOutline
{
    private const int Cell = (int)Grid.GRID_WIDTH, Line = 2, BytesAPixel = 4;

    public static void Draw(GridMap map, SceneObject layer)
    {
        int columns = map.grid.GetLength(0);
        int rows = map.grid.GetLength(1);
        int width = columns * Cell;
        int height = rows * Cell;
        // A ship without a record has a map of zero by zero cells, which gives no picture.
        if (width * height == 0) return;
        byte[] pixels = new byte[width * height * BytesAPixel];
        foreach (Grid cell in map.grid)
        {
            if (!cell.IsActive) continue;
            int left = (map.isFlipped ? columns - 1 - cell.column : cell.column) * Cell;
            int top = cell.row * Cell;
            // One pixel beyond the cell on each side: neighbors share a line, and so does the hull's edge.
            for (int y = -1; y <= Cell; y++)
            for (int x = -1; x <= Cell; x++)
            {
                // True at -1, 0, Cell - 1 and Cell in either direction. The last two are the right
                // neighbour's -1 and 0, so both cells write the same pixels.
                bool isBorder = x < Line - 1 || x > Cell - Line || y < Line - 1 || y > Cell - Line;
                if (isBorder && left + x >= 0 && left + x < width && top + y >= 0 && top + y < height)
                    pixels[((top + y) * width + left + x) * BytesAPixel + BytesAPixel - 1] = byte.MaxValue;
            }
        }
        Image outline = layer.AddPart("GridRoot", new(width, height)).Add<Image>();
        outline.Sprite = new("GridRoot", new(width, height, pixels), new(0, 0, width, height));
        outline.SortingLayer = "Grid";
        outline.Order = 1;
        outline.BlocksPointer = false;
    }
}
