using Orvane.Runtime;

namespace Orvane.Desktop;

/// <summary>Knows through which parts of a picture nobody can see.</summary>
internal sealed class OpaqueParts
{
    private const int Cell = 4;
    private readonly int columns, rows;

    /// <summary>For each corner of a cell, how many opaque cells lie above it and to its left.</summary>
    private readonly int[] sums;

    private OpaqueParts(Picture picture)
    {
        columns = (picture.Width + Cell - 1) / Cell;
        rows = (picture.Height + Cell - 1) / Cell;
        sums = new int[(columns + 1) * (rows + 1)];
        for (int y = 0; y < rows; y++)
        {
            int row = 0;
            for (int x = 0; x < columns; x++)
            {
                if (IsOpaque(picture, x * Cell, y * Cell)) row++;
                sums[(y + 1) * (columns + 1) + x + 1] = SumAt(x + 1, y) + row;
            }
        }
    }

    /// <summary>Null when there are none.</summary>
    public static OpaqueParts? In(Picture picture) => new OpaqueParts(picture) is var parts && parts.sums[^1] > 0 ? parts : null;

    /// <param name="area">In the picture's own pixels.</param>
    public bool Have(in Rect area)
    {
        int left = (int)MathF.Floor(area.X / Cell);
        int top = (int)MathF.Floor(area.Y / Cell);
        int right = (int)MathF.Ceiling(area.Right / Cell);
        int bottom = (int)MathF.Ceiling(area.Top / Cell);
        return left >= 0 && top >= 0 && right <= columns && bottom <= rows
            && SumAt(right, bottom) - SumAt(left, bottom) - SumAt(right, top) + SumAt(left, top) == (right - left) * (bottom - top);
    }

    private int SumAt(int column, int row) => sums[row * (columns + 1) + column];

    private static bool IsOpaque(Picture picture, int left, int top)
    {
        int width = Math.Min(Cell, picture.Width - left);
        for (int y = top; y < Math.Min(top + Cell, picture.Height); y++)
            foreach (uint pixel in picture.Pixels.Slice(y * picture.Width + left, width))
                if (pixel >> 24 < byte.MaxValue) return false;
        return true;
    }
}
