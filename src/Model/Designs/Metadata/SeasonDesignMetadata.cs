/*
 * Names the sprites of a season's scene by id, one for each of five layers, and looks up each
 * design through a link of its own when the property is read. The JSON sets only the ids, since
 * the design properties have no setter.
 */
using Orvane.Model.Designs.Pictures;

namespace Orvane.Model.Designs.Metadata;

/// <summary>The layers of a season's scene.</summary>
public sealed class SeasonDesignMetadata : OvJsonObject
{
    private Link<SpriteDesign> background, coreBackground, smallFloating, mediumFloating, largeFloating;

    public int BackgroundSpriteId { get; set; }
    public SpriteDesign? BackgroundSpriteDesign => background.Get(BackgroundSpriteId);
    public int CoreBackgroundSpriteId { get; set; }
    public SpriteDesign? CoreBackgroundSpriteDesign => coreBackground.Get(CoreBackgroundSpriteId);
    public int SmallFloatingSpriteId { get; set; }
    public SpriteDesign? SmallFloatingSpriteDesign => smallFloating.Get(SmallFloatingSpriteId);
    public int MediumFloatingSpriteId { get; set; }
    public SpriteDesign? MediumFloatingSpriteDesign => mediumFloating.Get(MediumFloatingSpriteId);
    public int LargeFloatingSpriteId { get; set; }
    public SpriteDesign? LargeFloatingSpriteDesign => largeFloating.Get(LargeFloatingSpriteId);
}
