using Orvane.Model.Designs.Pictures;
using Orvane.Model.Records.Rewards;

namespace Orvane.Model.Designs.Offers;

public sealed partial class DrawDesign
{
    private Link<SpriteDesign> sprite, background;

    public SpriteDesign? DrawSprite => sprite.Get(DrawSpriteId);
    public SpriteDesign? BackgroundSprite => background.Get(BackgroundSpriteId);

    /// <summary>The first entry of <see cref="CostString"/>; null before there is one.</summary>
    public OvResourceGroup? Cost { get; private set; }

    /// <summary>Nobody may hire for nothing because of a mistake in the table.</summary>
    private static OvResourceGroup? ParseCost(string? text) => text == null ? null
        : OvResourceGroup.ParseRewardStrings(text) is [var price, ..] ? price : throw new FormatException("It is no price.");
}
