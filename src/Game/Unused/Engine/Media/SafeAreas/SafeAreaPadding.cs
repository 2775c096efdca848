namespace Orvane.Game.Engine.Media.SafeAreas;

/// <summary>Keeps what a layout places within the safe area, while its own picture fills the screen.</summary>
public sealed class SafeAreaPadding : PlainSafeArea
{
    public IPadded? layoutGroup;
    public Insets extraPadding;

    public override void ApplySafeArea(Rect r)
    {
        if (layoutGroup == null) return;
        Insets now = layoutGroup.Padding;
        layoutGroup.Padding = new(
            ConformLeft ? extraPadding.Left + ToWholeUnits(r.X) : now.Left,
            ConformTop ? extraPadding.Top + ToWholeUnits(Screen.Y - r.Top) : now.Top,
            ConformRight ? extraPadding.Right + ToWholeUnits(Screen.X - r.Right) : now.Right,
            ConformBottom ? extraPadding.Bottom + ToWholeUnits(r.Y) : now.Bottom);
    }

    private float ToWholeUnits(float pixels) => MathF.Truncate(pixels / LastScaleFactor);
}
