namespace Orvane.Game.Visuals.Widgets.Sizes;

/// <summary>Scales each child so that it fits into the width.</summary>
public sealed class ChildScaler : Component
{
    public float MaxScale = 1, MinScale = 0.6f, SidePadding;

    /// <summary>Looks each frame, not only when the own width has changed.</summary>
    public bool ForceUpdate;

    private float lastWidth;

    private float Room => Box.Size.X - 2 * SidePadding;

    public void UpdateScale()
    {
        lastWidth = Room;
        if (lastWidth <= 0) return;
        foreach (SceneObject child in Object.Children)
            child.Box.Scale = new(Math.Clamp(2 - child.Box.Size.X / lastWidth, MinScale, MaxScale));
    }

    protected override void LateUpdate()
    {
        if (ForceUpdate || Room != lastWidth) UpdateScale();
    }
}
