using System.Numerics;

namespace Orvane.Runtime;

/// <summary>A line through points around the object's pivot, such as a way, a beam or a trail.</summary>
public sealed class Polyline : Drawable
{
    /// <summary>How much longer than the line is wide a sharp corner may become.</summary>
    private const float LongestCorner = 2;

    public Polyline() => BlocksPointer = false;

    public Vector2[] Points { get; set; } = [];
    public float Width { get; set; } = 1;

    /// <summary>The width and the color that it ends with; those of its beginning when there are none.</summary>
    public float? EndWidth { get; set; }
    public Color? EndColor { get; set; }

    /// <summary>Leads back to its first point.</summary>
    public bool IsClosed { get; set; }

    protected internal override void Draw(in Brush brush)
    {
        if (Points.Length < 2) return;
        Vector2 low = Points[0];
        Vector2 high = Points[0];
        Vector2 reach = new(Math.Max(Width, EndWidth ?? 0) * LongestCorner);
        foreach (Vector2 point in Points)
        {
            low = Vector2.Min(low, point);
            high = Vector2.Max(high, point);
        }
        Vector2 corner = low - reach;
        Vector2 size = high - low + 2 * reach;
        Rect area = new(corner.X, corner.Y, size.X, size.Y);
        if (!brush.IsVisible(area)) return;
        ref DrawCommand command = ref brush.Add(this, DrawKind.Quads, area);
        command.Tint = brush.Tint;
        int last = IsClosed ? Points.Length : Points.Length - 1;
        (Corner Left, Corner Right) before = Across(0, 0, corner);
        for (int i = 1; i <= last; i++)
        {
            (Corner Left, Corner Right) here = Across(i, i / (float)last, corner);
            brush.Add(ref command, new(before.Left, before.Right, here.Right, here.Left));
            before = here;
        }
    }

    /// <summary>The two edges of the line at a point.</summary>
    private (Corner Left, Corner Right) Across(int index, float share, Vector2 origin)
    {
        Vector2 here = At(index);
        Vector2 into = Direction(At(index - 1), here);
        Vector2 on = Direction(here, At(index + 1));
        if (into == default) into = on;
        if (on == default) on = into;
        Vector2 middle = Direction(default, into + on);
        if (middle == default) middle = on;
        Vector2 side = new(-middle.Y, middle.X);
        float stretch = Math.Min(LongestCorner, 1 / Math.Max(0.01f, Vector2.Dot(middle, on)));
        Vector2 reach = side * (float.Lerp(Width, EndWidth ?? Width, share) / 2 * stretch);
        Color color = Color.Mix(Color, EndColor ?? Color, share);
        return (new(here + reach - origin, default, color), new(here - reach - origin, default, color));
    }

    private Vector2 At(int index) =>
        IsClosed ? Points[(index + Points.Length) % Points.Length] : Points[Math.Clamp(index, 0, Points.Length - 1)];

    private static Vector2 Direction(Vector2 from, Vector2 to) => from == to ? default : Vector2.Normalize(to - from);
}
