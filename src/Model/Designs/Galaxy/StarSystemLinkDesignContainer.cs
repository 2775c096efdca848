/*
 * Holds the rows of the StarSystemLinks table; starSystemLinks is the inherited Records under
 * another name.
 */
namespace Orvane.Model.Designs.Galaxy;

[Wire("StarSystemLinks")]
public sealed class StarSystemLinkDesignContainer : DesignAbstractContainer<StarSystemLinkDesignContainer, StarSystemLinkDesign>
{
    public List<StarSystemLinkDesign> starSystemLinks => Records;
}
