/*
 * Reads the orders that crew designs bring along; its list is the base's Records.
 */
namespace Orvane.Model.Designs.Crew;

[Wire("CharacterDesignActions")]
public sealed class CharacterDesignActionContainer : DesignAbstractContainer<CharacterDesignActionContainer, CharacterDesignAction>
{
    public List<CharacterDesignAction> characterDesignActions => Records;
}
