namespace Orvane.Game.Engine.Layer.Lists;

/// <summary>Tells a list that its window has become larger or smaller, once for all changes of a frame.</summary>
public sealed class ScrollerViewport : Component, IResizeListener
{
    public Action? rectDimensionsChanged { get; set; }

    void IResizeListener.OnResize() => rectDimensionsChanged?.Invoke();
}
