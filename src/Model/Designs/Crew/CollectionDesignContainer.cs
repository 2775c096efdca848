/*
 * Reads the CollectionDesigns table; its list is the base's Records.
 */
namespace Orvane.Model.Designs.Crew;

[Wire("CollectionDesigns")]
public sealed class CollectionDesignContainer : DesignAbstractContainer<CollectionDesignContainer, CollectionDesign>
{
    public List<CollectionDesign> collectionDesigns => Records;
}
