namespace Orvane.Runtime;

/// <summary>Distances from the four sides.</summary>
public readonly record struct Insets(float Left, float Top, float Right, float Bottom)
{
    public bool IsNone => this == default;

    /// <summary>What both sides take off the width (0) or the height (1).</summary>
    public float Along(int axis) => axis == 0 ? Left + Right : Top + Bottom;

    /// <summary>The distance from the left (0) or the upper (1) side.</summary>
    public float Before(int axis) => axis == 0 ? Left : Top;
}
