/*
 * Gives a hull its own shield sprites and engine trail angle. The JSON sets the two ids, and each
 * design is looked up through its link when it's read.
 */
using Orvane.Model.Designs.Pictures;

namespace Orvane.Model.Designs.Metadata;

/// <summary>What a hull changes about its shield and its engine trail.</summary>
public sealed class ShipDesignMetadata : OvJsonObject
{
    private Link<SpriteDesign> shieldActive, shieldHit;

    public int CustomShieldActiveSpriteId { get; set; }
    public SpriteDesign? CustomShieldActiveSprite => shieldActive.Get(CustomShieldActiveSpriteId);
    public int CustomShieldHitSpriteId { get; set; }
    public SpriteDesign? CustomShieldHitSprite => shieldHit.Get(CustomShieldHitSpriteId);
    public float CustomEngineTrailAngle { get; set; }
}
