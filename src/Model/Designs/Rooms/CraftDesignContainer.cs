/*
 * Holds the craft table's records, read under the wire name "CraftDesigns".
 */
namespace Orvane.Model.Designs.Rooms;

[Wire("CraftDesigns")]
public sealed class CraftDesignContainer : DesignAbstractContainer<CraftDesignContainer, CraftDesign>
{
    public List<CraftDesign> craftDesigns => Records;
}
