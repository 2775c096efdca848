using System.Numerics;

namespace Orvane.Runtime;

/// <summary>Tells the row, column or tiles around its object how large it wants to be. -1 leaves a length as it is.</summary>
public sealed class LayoutElement : Component
{
    private static readonly Vector2 free = new(-1);

    /// <summary>The layout neither places nor counts the object.</summary>
    public bool IgnoresLayout { get; set; }

    public Vector2 Min { get; set; } = free;
    public Vector2 Preferred { get; set; } = free;
    public Vector2 Max { get; set; } = free;

    /// <summary>The weight with which the object takes part in the room that is left.</summary>
    public Vector2 Flexible { get; set; } = free;

    internal Wish Change(Wish wish, int axis)
    {
        float min = Min[axis] >= 0 ? Min[axis] : wish.Min;
        float preferred = Preferred[axis] >= 0 ? Preferred[axis] : wish.Preferred;
        if (Max[axis] >= 0) preferred = Math.Min(preferred, Max[axis]);
        return new(min, Math.Max(min, preferred), Flexible[axis] >= 0 ? Flexible[axis] : wish.Flexible);
    }

    /// <summary>The children that a layout places.</summary>
    internal static bool IsPlaced(SceneObject child) => child.Active && child.Get<LayoutElement>() is not { IgnoresLayout: true };
}
