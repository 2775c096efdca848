namespace Orvane.Model.Designs.Metadata;

/// <summary>The layers of a season's scene.</summary>
public sealed partial class SeasonDesignMetadata : OvJsonObject
{
    public int BackgroundSpriteId { get; set; }
    public int CoreBackgroundSpriteId { get; set; }
    public int SmallFloatingSpriteId { get; set; }
    public int MediumFloatingSpriteId { get; set; }
    public int LargeFloatingSpriteId { get; set; }
}
