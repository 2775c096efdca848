using Orvane.Model.Designs.Pictures;

namespace Orvane.Model.Designs.Metadata;

/// <summary>What a room sprite changes beside the room itself.</summary>
public sealed partial class RoomDesignSpriteMetadata : OvJsonObject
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
