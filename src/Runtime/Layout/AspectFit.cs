using System.Numerics;

namespace Orvane.Runtime;

public enum AspectMode { WidthDecides, HeightDecides, FitsParent, CoversParent }

/// <summary>Keeps its object's width and height in a fixed proportion.</summary>
public sealed class AspectFit : Component
{
    /// <summary>Width divided by height.</summary>
    public float Ratio { get; set; } = 1;

    public AspectMode Mode { get; set; } = AspectMode.FitsParent;

    internal void Apply(int axis)
    {
        if (Mode == AspectMode.WidthDecides && axis == 0 || Mode == AspectMode.HeightDecides && axis == 1) return;
        Vector2 around = Object.Parent?.Box.Size ?? default;
        float width = Mode switch
        {
            AspectMode.WidthDecides => Box.Size.X,
            AspectMode.HeightDecides => Box.Size.Y * Ratio,
            AspectMode.FitsParent => Math.Min(around.X, around.Y * Ratio),
            _ => Math.Max(around.X, around.Y * Ratio),
        };
        Box.Resize(axis, axis == 0 ? width : width / Ratio);
    }
}
