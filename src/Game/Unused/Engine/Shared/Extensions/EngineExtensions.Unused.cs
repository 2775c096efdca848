namespace Orvane.Game.Engine.Shared.Extensions;

public static partial class EngineExtensions
{
    private static readonly int colorName = ValueNames.IdOf("_Color");

    public static void SetAlpha(this Material material, float value)
    {
        if (material.Has(colorName)) material.Set(colorName, material.Color(colorName) with { A = value });
    }

    /// <summary>The icon of an item, a crew member or a room; a currency changes nothing.</summary>
    public static void SetImageSprite(this Image? image, OvResourceGroup reward)
    {
        if (reward.resourceType is CurrencyType.Item or CurrencyType.Character or CurrencyType.Room)
            image.SetImageSprite(reward.GetSpriteForReward());
    }

    public static void SetSpriteToImages(SpriteDesign? design, bool nativeSize, ImageMode imageType, bool isBar,
        params SceneObject[] objects)
    {
        foreach (SceneObject item in objects) item.SetImageSprite(design, nativeSize, imageType, isBar);
    }

    /// <summary>Without its native size, the image takes that size times a factor.</summary>
    public static void SetChinaImageSprite(this SceneObject? obj, Sprite? sprite, bool nativeSize = true, float sizeScale = 1,
        ImageMode imageType = ImageMode.Simple, bool isBar = false)
    {
        if (obj?.Get<Image>() is not { } image || sprite == null) return;
        Show(image, sprite, imageType, isBar);
        image.UseNativeSize(nativeSize ? 1 : sizeScale);
    }
}
