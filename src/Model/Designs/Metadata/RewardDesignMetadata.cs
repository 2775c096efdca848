namespace Orvane.Model.Designs.Metadata;

/// <summary>How a reward is framed.</summary>
public sealed partial class RewardDesignMetadata : OvJsonObject
{
    public int RewardForegroundSpriteId { get; set; }
    public int CustomQuantitySpriteId { get; set; }
    public int ImagePaddingPercent { get; set; } = 100;
}
