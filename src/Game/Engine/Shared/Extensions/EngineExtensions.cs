using System.Globalization;

namespace Orvane.Game.Engine.Shared.Extensions;

/// <summary>Puts pictures into images, and counts on badges.</summary>
public static partial class EngineExtensions
{
    /// <summary>Keeps the size of the image. Without a design nothing changes.</summary>
    public static void SetPicture(this Image? image, SpriteDesign? sprite) => image.SetImageSprite(sprite, nativeSize: false);

    public static void SetPicture(this SceneObject? obj, SpriteDesign? sprite) => obj?.Get<Image>().SetPicture(sprite);

    /// <summary>An image that is there only while it has something to show.</summary>
    public static void ShowAny(this Image image, SpriteDesign? sprite)
    {
        image.Object.Active = sprite != null;
        image.SetPicture(sprite);
    }

    /// <summary>A picture in the middle of a place that has none of its own, in place of the one before.</summary>
    public static void ShowPicture(this SceneObject place, SpriteDesign? sprite) =>
        place.Stage.Templates.Get("GenericCenterObject")
            .Fill(place, [sprite], static (Image image, SpriteDesign? shown) => image.SetImageSprite(shown));

    /// <summary>Stretches the picture, with the borders as they are.</summary>
    public static void SetFrame(this SceneObject? obj, SpriteDesign? sprite) =>
        obj.SetImageSprite(sprite, nativeSize: false, imageType: ImageMode.Sliced);

    public static void SetFrame(this Image? image, SpriteDesign? sprite) =>
        image.SetImageSprite(sprite, nativeSize: false, imageType: ImageMode.Sliced);

    /// <summary>Without a design nothing changes. A bar is a filled image that grows from the left.</summary>
    public static void SetImageSprite(this Image? image, SpriteDesign? sprite, bool nativeSize = true,
        ImageMode imageType = ImageMode.Simple, bool isBar = false)
    {
        if (!image.Exists() || sprite == null) return;
        Show(image, sprite.EngineSprite, imageType, isBar);
        if (nativeSize) image.Box.Size = new(sprite.Width, sprite.Height);
    }

    /// <summary>The picture can stay in memory when the scene changes.</summary>
    public static void SetImageSprite(this SceneObject? obj, SpriteDesign? sprite, bool nativeSize = true,
        ImageMode imageType = ImageMode.Simple, bool isBar = false, bool shouldPersistSprite = false)
    {
        if (obj?.Get<Image>() is not { } image || sprite == null) return;
        if (shouldPersistSprite) sprite.Persist();
        image.SetImageSprite(sprite, nativeSize, imageType, isBar);
    }

    public static void SetImageSprite(this Image? image, Sprite? sprite, bool nativeSize = true, ImageMode imageType = ImageMode.Simple,
        bool isBar = false)
    {
        if (!image.Exists() || sprite == null) return;
        Show(image, sprite, imageType, isBar);
        if (nativeSize) image.UseNativeSize();
    }

    public static void SetImageSprite(this SceneObject? obj, Sprite? sprite, bool nativeSize = true,
        ImageMode imageType = ImageMode.Simple, bool isBar = false) =>
        obj?.Get<Image>().SetImageSprite(sprite, nativeSize, imageType, isBar);

    /// <summary>Gives a button the look of that color, in all its states.</summary>
    public static void Dress(this Button button, string color)
    {
        button.Sprite = Find("normal");
        button.HoverSprite = Find("hover");
        button.PressedSprite = Find("pressed");

        Sprite? Find(string state) => button.Stage.Sprites.Find($"ui/button/{color}/{state}");
    }

    /// <summary>How much waits, on a badge that is there only while something does.</summary>
    public static void ShowCount(this SceneObject badge, Text text, int count)
    {
        badge.Active = count > 0;
        text.Value = count.ToString(CultureInfo.InvariantCulture);
    }

    private static void Show(Image image, Sprite? sprite, ImageMode imageType, bool isBar)
    {
        image.Sprite = sprite;
        image.Mode = isBar ? ImageMode.Filled : imageType;
        if (isBar) image.FillMethod = FillMethod.Horizontal;
    }
}
