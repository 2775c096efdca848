using Orvane.Model.Designs.Pictures;

namespace Orvane.Model.Designs.Metadata;

/// <summary>What a room's look changes around the room: the lift's car, the ship's shield, the trail of its engines.</summary>
public abstract class LookMetadata : OvJsonObject
{
    private Link<SpriteDesign> liftOverride, shieldActive, shieldHit, engineTrail;

    public int LiftOverrideSpriteId { get; set; }
    public SpriteDesign? LiftOverrideSprite => liftOverride.Get(LiftOverrideSpriteId);
    public int CustomShieldActiveSpriteId { get; set; }
    public SpriteDesign? CustomShieldActiveSprite => shieldActive.Get(CustomShieldActiveSpriteId);
    public int CustomShieldHitSpriteId { get; set; }
    public SpriteDesign? CustomShieldHitSprite => shieldHit.Get(CustomShieldHitSpriteId);
    public int CustomEngineTrailSpriteId { get; set; }
    public SpriteDesign? CustomEngineTrailSprite => engineTrail.Get(CustomEngineTrailSpriteId);
    public float CustomEngineTrailAngle { get; set; }
}
