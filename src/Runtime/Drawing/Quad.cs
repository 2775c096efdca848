using System.Numerics;

namespace Orvane.Runtime;

/// <summary>A corner of a quad: its place, what it shows of the texture in pixels from the top left corner, and its color.</summary>
public readonly record struct Corner(Vector2 At, Vector2 Source, Color Color);

/// <summary>Four corners in turn.</summary>
public readonly record struct Quad(Corner A, Corner B, Corner C, Corner D)
{
    /// <summary>An upright rectangle with y upward.</summary>
    public static Quad Upright(in Rect area, in Rect source) => new(
        new(new(area.X, area.Top), new(source.X, source.Y), Color.White),
        new(new(area.X, area.Y), new(source.X, source.Top), Color.White),
        new(new(area.Right, area.Y), new(source.Right, source.Top), Color.White),
        new(new(area.Right, area.Top), new(source.Right, source.Y), Color.White));

    /// <summary>For an upright quad, the part of it that shows a part of the texture; null when there is none.</summary>
    public Quad? Within(in Rect part)
    {
        Rect source = new(A.Source.X, A.Source.Y, C.Source.X - A.Source.X, C.Source.Y - A.Source.Y);
        Rect seen = source.Intersect(part);
        if (seen.IsEmpty) return null;
        Vector2 factor = new((C.At.X - A.At.X) / source.Width, (A.At.Y - C.At.Y) / source.Height);
        return Upright(new(A.At.X + (seen.X - source.X) * factor.X, A.At.Y - (seen.Top - source.Y) * factor.Y,
            seen.Width * factor.X, seen.Height * factor.Y), seen);
    }

    /// <summary>An upright quad with room for a rim, which is so wide in the picture and so wide in the area.</summary>
    public Quad Widened(float source, Vector2 area)
    {
        return new(Move(A, -1, 1), Move(B, -1, -1), Move(C, 1, -1), Move(D, 1, 1));

        Corner Move(in Corner corner, int x, int y) => corner with
        {
            At = corner.At + new Vector2(x, y) * area,
            Source = corner.Source + new Vector2(x, -y) * source,
        };
    }
}
