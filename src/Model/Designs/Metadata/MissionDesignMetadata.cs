/*
 * Holds the ids of a mission's surprise background and planet, and looks up each picture through
 * its own link; either can be null.
 */
using Orvane.Model.Designs.Pictures;

namespace Orvane.Model.Designs.Metadata;

/// <summary>The pictures of a mission.</summary>
public sealed class MissionDesignMetadata : OvJsonObject
{
    private Link<SpriteDesign> surpriseBackground, planet;

    public int SurpriseBackgroundSpriteId { get; set; }
    public SpriteDesign? SurpriseBackgroundSprite => surpriseBackground.Get(SurpriseBackgroundSpriteId);
    public int PlanetSpriteId { get; set; }
    public SpriteDesign? PlanetSprite => planet.Get(PlanetSpriteId);
}
