namespace Orvane.Model.Designs.Ships;

[Wire("ShipDesigns")]
public sealed class ShipDesignContainer : DesignAbstractContainer<ShipDesignContainer, ShipDesign>
{
    public List<ShipDesign> shipDesigns => Records;
}
