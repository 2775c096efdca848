/*
 * Holds the sprite table's records, read under the wire name "Sprites".
 */
namespace Orvane.Model.Designs.Pictures;

[Wire("Sprites")]
public sealed class SpriteContainer : DesignAbstractContainer<SpriteContainer, SpriteDesign>
{
    public List<SpriteDesign> sprites => Records;
}
