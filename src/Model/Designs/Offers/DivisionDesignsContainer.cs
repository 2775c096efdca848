/*
 * Holds the division designs under their wire name and exposes the inherited Records.
 */
namespace Orvane.Model.Designs.Offers;

[Wire("DivisionDesigns")]
public sealed class DivisionDesignsContainer : DesignAbstractContainer<DivisionDesignsContainer, DivisionDesign>
{
    public List<DivisionDesign> divisionDesigns => Records;
}
