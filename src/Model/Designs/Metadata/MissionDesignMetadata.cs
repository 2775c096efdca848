namespace Orvane.Model.Designs.Metadata;

/// <summary>The pictures of a mission.</summary>
public sealed partial class MissionDesignMetadata : OvJsonObject
{
    public int SurpriseBackgroundSpriteId { get; set; }
    public int PlanetSpriteId { get; set; }
}
