namespace Orvane.Game.Visuals.Widgets.Sizes;

/// <summary>Keeps a glow as large around its picture as both are drawn.</summary>
public sealed class GlowSpriteResizer : Component, IResizeListener
{
    public Image nativeSprite = null!, nativeGlowSprite = null!;

    void IResizeListener.OnResize()
    {
        if (nativeSprite.Sprite is { Source.Width: > 0 } picture && nativeGlowSprite.Sprite is { } glow)
            nativeGlowSprite.Box.Size = glow.Source.Size * (nativeSprite.Box.Size.X / picture.Source.Width);
    }
}
