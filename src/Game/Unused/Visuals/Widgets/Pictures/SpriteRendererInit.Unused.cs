/*
 * Sets the picture by design or by key; both ways store drawMode before they hand over to Choose.
 */
namespace Orvane.Game.Visuals.Widgets.Pictures;

public sealed partial class SpriteRendererInit
{
    public void SetSprite(SpriteDesign? newSprite, bool native = true, ImageMode type = ImageMode.Simple)
    {
        drawMode = type;
        // A null design passes on an empty key.
        Choose(newSprite, newSprite?.SpriteKey ?? "", native);
    }

    public void SetSpriteKey(string newSpriteKey, bool native = true, ImageMode type = ImageMode.Simple)
    {
        drawMode = type;
        Choose(null, newSpriteKey, native);
    }
}
