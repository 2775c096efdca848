namespace Orvane.Game.Visuals.Widgets.Pictures;

/// <summary>A picture in the world that goes by its key.</summary>
public sealed partial class SpriteRendererInit : KeyedSprite
{
    /// <summary>Sliced and tiled pictures fill the object's rectangle.</summary>
    public ImageMode drawMode = ImageMode.Simple;

    public bool updateSpritePivot;

    /// <summary>The point of the picture that stands where the object is.</summary>
    public Vector2 spritePivot = new(0.5f);

    public override void UpdateSprite()
    {
        if (Object.Get<Image>() is not { } image || FindSprite() is not { } design) return;
        if (updateSpritePivot) Box.Pivot = spritePivot;
        image.SetImageSprite(design, nativeSize, drawMode);
        image.KeepsSize = drawMode == ImageMode.Simple;
    }

    protected override void OnEnable() => UpdateSprite();
}
