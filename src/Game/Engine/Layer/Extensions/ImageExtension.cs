namespace Orvane.Game.Engine.Layer.Extensions;

public static class ImageExtension
{
    /// <summary>A bar is a filled image that grows from the left.</summary>
    public static void SetSprite(this Image image, Sprite? sprite, bool nativeSize = true, ImageMode imageType = ImageMode.Simple, bool isBar = false)
    {
        image.Sprite = sprite;
        image.SetImageSprite(sprite, nativeSize, imageType, isBar);
    }
}
