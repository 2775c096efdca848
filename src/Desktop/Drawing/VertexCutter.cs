using System.Numerics;
using Orvane.Runtime;

namespace Orvane.Desktop;

/// <summary>Cuts a shape without dents at a rectangle, edge by edge. Each edge can add one corner.</summary>
internal static class VertexCutter
{
    private const int Edges = 4;
    public const int MostCorners = 4 + Edges;

    /// <summary>Leaves the corners of what lies inside, and tells how many there are.</summary>
    public static int Cut(Span<Vertex> corners, int count, in Rect clip)
    {
        Span<Vertex> before = stackalloc Vertex[MostCorners];
        for (int edge = 0; edge < Edges; edge++)
        {
            corners[..count].CopyTo(before);
            count = Cut(before[..count], corners, clip, edge);
        }
        return count;
    }

    private static int Cut(ReadOnlySpan<Vertex> from, Span<Vertex> to, in Rect clip, int edge)
    {
        int kept = 0;
        for (int i = 0; i < from.Length; i++)
        {
            ref readonly Vertex here = ref from[i];
            ref readonly Vertex next = ref from[(i + 1) % from.Length];
            float inside = Inside(here.At, clip, edge);
            float nextInside = Inside(next.At, clip, edge);
            if (inside >= 0) to[kept++] = here;
            if (inside >= 0 != nextInside >= 0) to[kept++] = Vertex.Between(here, next, inside / (inside - nextInside));
        }
        return kept;
    }

    /// <summary>How far a place lies on the inner side of an edge.</summary>
    private static float Inside(Vector2 at, in Rect clip, int edge) => edge switch
    {
        0 => at.X - clip.X,
        1 => clip.Right - at.X,
        2 => at.Y - clip.Y,
        _ => clip.Top - at.Y,
    };
}
