namespace Orvane.Game.Visuals.Widgets.Sizes;

/// <summary>Keeps a layout from making a picture smaller than it was drawn.</summary>
public sealed class LayoutElementSpriteOverride : Component
{
    public bool overrideWidth, overrideHeight;

    protected override void Update()
    {
        if (Object.Get<Image>()?.Sprite is not { } picture || Object.Get<LayoutElement>() is not { } element) return;
        element.Min = new(overrideWidth ? picture.Source.Width : element.Min.X, overrideHeight ? picture.Source.Height : element.Min.Y);
    }
}
