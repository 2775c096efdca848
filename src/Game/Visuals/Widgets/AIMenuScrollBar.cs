namespace Orvane.Game.Visuals.Widgets;

/// <summary>Makes room for the scroll bar beside a list while it is there.</summary>
public sealed class AIMenuScrollBar : Component
{
    /// <summary>The list.</summary>
    public SceneObject? scrollView;

    /// <summary>What is free to its left and right without the bar, and with it.</summary>
    public Vector2 originLR, resizeLR;

    protected override void OnEnable() => Free(resizeLR);
    protected override void OnDisable() => Free(originLR);

    private void Free(Vector2 sides) => scrollView?.Box.Left(sides.X).Right(sides.Y);
}
