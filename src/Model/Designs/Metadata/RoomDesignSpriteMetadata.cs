namespace Orvane.Model.Designs.Metadata;

/// <summary>What a room sprite changes beside the room itself.</summary>
public sealed partial class RoomDesignSpriteMetadata : OvJsonObject
{
    public int LiftOverrideSpriteId { get; set; }
    public int CustomShieldActiveSpriteId { get; set; }
    public int CustomShieldHitSpriteId { get; set; }
    public int CustomEngineTrailSpriteId { get; set; }
    public float CustomEngineTrailAngle { get; set; }
}
