namespace Orvane.Game.Engine.Media.Layouts;

/// <summary>Keeps what stands in a row or column away from its edges by shares of its own size.</summary>
public sealed class PercentagePadding : Component, IResizeListener
{
    public float leftPercentage, rightPercentage, topPercentage, bottomPercentage;

    protected override void OnEnable() => ApplyPadding();

    void IResizeListener.OnResize() => ApplyPadding();

    private void ApplyPadding()
    {
        Vector2 size = Box.Size;
        Object.Get<Line>()?.Padding = new((int)(size.X * leftPercentage), (int)(size.Y * topPercentage), (int)(size.X * rightPercentage),
            (int)(size.Y * bottomPercentage));
    }
}
