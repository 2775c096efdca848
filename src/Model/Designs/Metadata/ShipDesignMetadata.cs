namespace Orvane.Model.Designs.Metadata;

/// <summary>What a hull changes about its shield and its engine trail.</summary>
public sealed partial class ShipDesignMetadata : OvJsonObject
{
    public int CustomShieldActiveSpriteId { get; set; }
    public int CustomShieldHitSpriteId { get; set; }
    public float CustomEngineTrailAngle { get; set; }
}
