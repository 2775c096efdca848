using System.Numerics;
using System.Runtime.InteropServices;
using Orvane.Runtime;

namespace Orvane.Desktop;

/// <summary>
/// Finds where a frame differs from the one before. Each cell of the screen has a number made of all that is seen there, in its
/// order: the same number means the same pixels.
/// </summary>
internal sealed class Changes
{
    private const int Cell = 16;

    /// <summary>Rather than drawing two places one after the other, so much that hasn't changed is drawn with them.</summary>
    private const int Spared = 24 * Cell * Cell;

    private readonly List<Rect> places = [];
    private ulong[] now = [], before = [];

    /// <summary>For each cell the number of the first quad that counts there. Those before it lie behind something opaque.</summary>
    private int[] first = [];

    private Vector2 size;
    private int columns, rows;

    /// <summary>All of a screen of another size has changed.</summary>
    public void Begin(Vector2 screen)
    {
        first.AsSpan().Clear();
        if (screen == size) return;
        size = screen;
        (columns, rows) = ((int)MathF.Ceiling(screen.X / Cell), (int)MathF.Ceiling(screen.Y / Cell));
        now = new ulong[columns * rows];
        before = new ulong[columns * rows];
        first = new int[columns * rows];
        Forget();
    }

    /// <summary>Something is drawn within an area, above all that was added before. Some of it may lie beside the screen, or all.</summary>
    public void Add(in Rect area, ulong content)
    {
        int left = Math.Max(0, (int)area.X / Cell);
        int right = Math.Min(columns, (int)MathF.Ceiling(area.Right / Cell));
        if (left >= right) return;
        int bottom = Math.Min(rows, (int)MathF.Ceiling(area.Top / Cell));
        for (int y = Math.Max(0, (int)area.Y / Cell); y < bottom; y++)
            foreach (ref ulong cell in now.AsSpan(y * columns + left, right - left)) cell = Mix(cell, content);
    }

    /// <summary>Next comes a picture through which nobody can see in places: what was drawn there before doesn't count any more.</summary>
    /// <param name="quad">The number of its first quad.</param>
    public void Cover(in Rect area, int quad, in Curtain picture)
    {
        int left = Math.Max(0, (int)MathF.Ceiling(area.X / Cell));
        int right = Math.Min(columns, (int)(area.Right / Cell));
        int bottom = Math.Min(rows, (int)(area.Top / Cell));
        for (int y = Math.Max(0, (int)MathF.Ceiling(area.Y / Cell)); y < bottom; y++)
        {
            for (int x = left; x < right; x++)
            {
                if (!picture.Hides(new(x * Cell, y * Cell, Cell, Cell))) continue;
                now[y * columns + x] = 0;
                first[y * columns + x] = quad;
            }
        }
    }

    /// <summary>What can be seen of a quad within an area.</summary>
    public void FindSeen(in Rect area, int quad, List<Rect> parts)
    {
        parts.Clear();
        int left = (int)area.X / Cell;
        int right = (int)MathF.Ceiling(area.Right / Cell);
        int bottom = (int)MathF.Ceiling(area.Top / Cell);
        for (int y = (int)area.Y / Cell; y < bottom; y++)
        {
            for (int x = left; x < right; x++)
            {
                int start = x;
                while (x < right && first[y * columns + x] <= quad) x++;
                if (x > start) VisibleParts.Add(parts, new Rect(start * Cell, y * Cell, (x - start) * Cell, Cell).Intersect(area));
            }
        }
    }

    /// <summary>The places to draw anew, and the end of this frame.</summary>
    public ReadOnlySpan<Rect> Find()
    {
        places.Clear();
        for (int y = 0; y < rows; y++)
        {
            for (int x = 0; x < columns; x++)
            {
                int start = x;
                while (x < columns && now[y * columns + x] != before[y * columns + x]) x++;
                if (x > start) Add(new(start * Cell, y * Cell, (x - start) * Cell, Cell));
            }
        }
        (now, before) = (before, now);
        now.AsSpan().Clear();
        return CollectionsMarshal.AsSpan(places);
    }

    /// <summary>The next frame is drawn as a whole.</summary>
    public void Forget()
    {
        now.AsSpan().Clear();
        before.AsSpan().Fill(ulong.MaxValue);
    }

    public static ulong Mix(ulong sum, ulong next) => (BitOperations.RotateLeft(sum, 23) ^ next) * 0x9e3779b97f4a7c15;

    /// <summary>Joins a place with those nearby that take up little more with it.</summary>
    private void Add(Rect place)
    {
        for (int i = 0; i < places.Count; i++)
        {
            Rect both = place.With(places[i]);
            if (Size(both) - Size(place) - Size(places[i]) > Spared) continue;
            place = both;
            places.RemoveAt(i);
            i = -1;
        }
        places.Add(place);
    }

    private static float Size(in Rect place) => place.Width * place.Height;
}
