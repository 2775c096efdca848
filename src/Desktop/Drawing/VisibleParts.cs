using Orvane.Runtime;

namespace Orvane.Desktop;

/// <summary>
/// Finds the parts of a large picture that have anything to show. A sky full of stars is mostly holes, and to the graphics
/// card an invisible pixel is as much work as any other.
/// </summary>
internal static class VisibleParts
{
    private const int Cell = 16;

    /// <summary>The parts of a picture that aren't empty; null when nothing can be left out.</summary>
    public static Rect[]? In(Picture picture)
    {
        List<Rect> parts = [];
        for (int y = 0; y < picture.Height; y += Cell)
        {
            for (int x = 0; x < picture.Width; x += Cell)
            {
                int start = x;
                while (x < picture.Width && IsVisible(picture, x, y)) x += Cell;
                if (x > start) Add(parts, new(start, y, Math.Min(x, picture.Width) - start, Math.Min(Cell, picture.Height - y)));
            }
        }
        return parts is [var all] && all.Size == new System.Numerics.Vector2(picture.Width, picture.Height) ? null : [.. parts];
    }

    /// <summary>Lengthens the part above when both are equally wide. Each frame comes here often, so this takes no memory.</summary>
    public static void Add(List<Rect> parts, Rect part)
    {
        for (int i = parts.Count - 1; i >= 0; i--)
        {
            Rect known = parts[i];
            if (known.Top != part.Y || known.X != part.X || known.Width != part.Width) continue;
            parts[i] = known with { Height = known.Height + part.Height };
            return;
        }
        parts.Add(part);
    }

    private static bool IsVisible(Picture picture, int left, int top)
    {
        int width = Math.Min(Cell, picture.Width - left);
        for (int y = top; y < Math.Min(top + Cell, picture.Height); y++)
            if (picture.Pixels.Slice(y * picture.Width + left, width).ContainsAnyExcept(0u)) return true;
        return false;
    }
}
