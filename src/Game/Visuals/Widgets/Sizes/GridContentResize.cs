namespace Orvane.Game.Visuals.Widgets.Sizes;

/// <summary>Shrinks a content that is higher than its view, evenly.</summary>
public sealed class GridContentResize : Component, IResizeListener
{
    public SceneObject ViewPort = null!, ViewContent = null!;

    void IResizeListener.OnResize()
    {
        float height = ViewContent.Box.Size.Y;
        if (height > 0) ViewContent.Box.Scale = new(Math.Clamp(ViewPort.Box.Size.Y / height, 0, 1));
    }
}
