namespace Orvane.Game.Galaxy.Map;

/// <summary>A marker on the map: a mission, a mine, a casino, or the sign of a ship.</summary>
public sealed class GalaxyMarkerEntity : GalaxySystemIndicator
{
    public OvSystemMarker systemMarker = null!;
    public SpriteDesign? iconSprite;
}
