namespace Orvane.Game.Visuals.Widgets.Sizes;

/// <summary>Makes the children as wide as an object that keeps its proportions.</summary>
public sealed class AspectRatioFitterAdjustChildren : Component, IResizeListener
{
    void IResizeListener.OnResize()
    {
        foreach (SceneObject child in Object.Children) child.Box.Size = child.Box.Size with { X = Box.Size.X };
    }
}
