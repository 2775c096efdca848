namespace Orvane.Model.Records.World;

[Wire("Sales")]
public sealed class SaleContainer : RecordContainer<SaleContainer, OvSale>
{
    public List<OvSale> allSales => Records;
}
