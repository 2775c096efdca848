using System.Numerics;

namespace Orvane.Runtime;

/// <summary>A corner of a quad: its place, what it shows of the texture in pixels from the top left corner, and its colour.</summary>
public readonly record struct Corner(Vector2 At, Vector2 Source, Color Color);

/// <summary>Four corners in turn.</summary>
public readonly record struct Quad(Corner A, Corner B, Corner C, Corner D)
{
    /// <summary>An upright rectangle with y upward.</summary>
    public static Quad Upright(in Rect area, in Rect source, in Color color) => new(
        new(new(area.X, area.Top), new(source.X, source.Y), color), new(new(area.X, area.Y), new(source.X, source.Top), color),
        new(new(area.Right, area.Y), new(source.Right, source.Top), color),
        new(new(area.Right, area.Top), new(source.Right, source.Y), color));
}
