/*
 * Holds the rows of the StarSystems table; starSystems is the inherited Records under another
 * name.
 */
namespace Orvane.Model.Designs.Galaxy;

[Wire("StarSystems")]
public sealed class StarSystemDesignContainer : DesignAbstractContainer<StarSystemDesignContainer, StarSystemDesign>
{
    public List<StarSystemDesign> starSystems => Records;
}
