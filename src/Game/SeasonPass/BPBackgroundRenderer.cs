namespace Orvane.Game.SeasonPass;

/// <summary>The sky of the season, with what floats in it.</summary>
public sealed class BPBackgroundRenderer : Component
{
    public Image[] backgroundImages = [], coreBackgroundImages = [];
    public Image movingObjectLarge = null!, movingObjectMedium = null!, movingObjectSmall = null!;

    public void UpdateBackground(SeasonDesign season)
    {
        if (season.SeasonDesignMetadata is not { } sky) return;
        foreach (Image image in backgroundImages) image.ShowAny(sky.BackgroundSpriteDesign);
        foreach (Image image in coreBackgroundImages) image.ShowAny(sky.CoreBackgroundSpriteDesign);
        movingObjectLarge.ShowAny(sky.LargeFloatingSpriteDesign);
        movingObjectMedium.ShowAny(sky.MediumFloatingSpriteDesign);
        movingObjectSmall.ShowAny(sky.SmallFloatingSpriteDesign);
    }

    /// <summary>Beside a short page, or behind frames, what is large would look cut.</summary>
    public void ShowLarge(bool isShown)
    {
        foreach (Image image in coreBackgroundImages.Append(movingObjectLarge)) image.Object.Alpha = isShown ? 1 : 0;
    }
}
