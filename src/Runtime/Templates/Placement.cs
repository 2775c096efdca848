using System.Numerics;

namespace Orvane.Runtime;

/// <summary>Where a template puts an object within its parent, and how large it is there.</summary>
internal sealed record Placement(Vector2 Min, Vector2 Max, Vector2 Offset, Vector2 Size, Insets Margin)
{
    public static Placement Of(TemplateNode node)
    {
        (Vector2 min, Vector2 max) = Take("at", Values.Place, (new(0.5f), new(0.5f)));
        Vector2 pivot = (min + max) / 2;
        Vector2 size = Take("size", Values.Vector, default);
        // What fills its parent has the parent's length, and a margin if it should be shorter.
        size *= new Vector2(min.X == max.X ? 1 : 0, min.Y == max.Y ? 1 : 0);
        // A shift leads inward from the side that the object is pinned to.
        Vector2 inward = new(pivot.X == 1 ? -1 : 1, pivot.Y == 1 ? -1 : 1);
        return new(min, max, Take("shift", Values.Vector, default) * inward, size, Take("margin", Values.Insets, default));

        T Take<T>(string name, Func<string, T> read, T missing) =>
            node.Take(name) is { } text ? Values.Read(node, name, text, read) : missing;
    }

    public void Apply(Box box)
    {
        box.AnchorMin = Min;
        box.AnchorMax = Max;
        box.Pivot = (Min + Max) / 2;
        box.Offset = Offset;
        box.Give(Size);
        box.Shrink(Margin);
    }
}
