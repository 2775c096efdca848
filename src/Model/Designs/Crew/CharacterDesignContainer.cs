/*
 * Reads the CharacterDesigns table; its list is the base's Records.
 */
namespace Orvane.Model.Designs.Crew;

[Wire("CharacterDesigns")]
public sealed class CharacterDesignContainer : DesignAbstractContainer<CharacterDesignContainer, CharacterDesign>
{
    public List<CharacterDesign> characterDesigns => Records;
}
