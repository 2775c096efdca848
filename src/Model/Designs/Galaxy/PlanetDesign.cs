/*
 * Carries one planet: its texts, the star system it belongs to, its radius and the ids of its
 * pictures. The Wire properties are the row's data; Sprite isn't marked, because it is looked up
 * from SpriteId.
 */
using Orvane.Model.Designs.Pictures;

namespace Orvane.Model.Designs.Galaxy;

/// <summary>Scenery of a star system.</summary>
[Wire("Planet")]
public sealed partial class PlanetDesign : OvObject
{
    private Link<SpriteDesign> picture;

    [Wire] public int PlanetId { get; set; }
    [Wire] public string PlanetName { get; set; } = "";
    [Wire] public string PlanetDescription { get; set; } = "";
    [Wire] public int StarSystemId { get; set; }
    [Wire] public int SpriteId { get; set; }
    [Wire] public int IconSpriteId { get; set; }
    [Wire] public int Radius { get; set; }

    public SpriteDesign? Sprite => picture.Get(SpriteId);
}
