namespace Orvane.Game.Visuals.Widgets;

/// <summary>Scales each child so that it fits.</summary>
public sealed class ChildScaler : Component
{
    public float MaxScale = 1, MinScale = 0.6f, SidePadding;

    public void UpdateScale() => Pending.Note();
}
