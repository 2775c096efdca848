namespace Orvane.Game.SeasonPass;

/// <summary>The sky of the season, with what floats in it.</summary>
public sealed class BPBackgroundRenderer : Component
{
    public Image[] backgroundImages = [], coreBackgroundImages = [];
    public Image movingObjectLarge = null!, movingObjectMedium = null!, movingObjectSmall = null!;

    public void UpdateBackground(SeasonDesign season)
    {
        if (season.SeasonDesignMetadata is not { } sky) return;
        foreach (Image image in backgroundImages) Show(image, sky.BackgroundSpriteDesign);
        foreach (Image image in coreBackgroundImages) Show(image, sky.CoreBackgroundSpriteDesign);
        Show(movingObjectLarge, sky.LargeFloatingSpriteDesign);
        Show(movingObjectMedium, sky.MediumFloatingSpriteDesign);
        Show(movingObjectSmall, sky.SmallFloatingSpriteDesign);
    }

    private static void Show(Image image, SpriteDesign? sprite)
    {
        image.Object.Active = sprite != null;
        if (sprite != null) image.SetImageSprite(sprite, nativeSize: false);
    }
}
