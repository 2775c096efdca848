/*
 * Holds how a reward is framed: two sprite ids, the designs that their links look up when asked,
 * and a padding. OvJsonObject.Create fills it from JSON.
 */
using Orvane.Model.Designs.Pictures;

namespace Orvane.Model.Designs.Metadata;

/// <summary>How a reward is framed.</summary>
public sealed class RewardDesignMetadata : OvJsonObject
{
    private Link<SpriteDesign> rewardForeground, quantity;

    public int RewardForegroundSpriteId { get; set; }
    public SpriteDesign? RewardForegroundSpriteDesign => rewardForeground.Get(RewardForegroundSpriteId);
    public int CustomQuantitySpriteId { get; set; }
    public SpriteDesign? CustomQuantitySpriteDesign => quantity.Get(CustomQuantitySpriteId);
    /// <summary>
    /// Stays 100 when the JSON leaves it out or is empty.
    /// </summary>
    public int ImagePaddingPercent { get; set; } = 100;
}
