/*
 * Collects OvSale records under the wire name "Sales"; allSales returns Records itself.
 */
namespace Orvane.Model.Records.Items;

[Wire("Sales")]
public sealed class SaleContainer : RecordContainer<SaleContainer, OvSale>
{
    public List<OvSale> allSales => Records;
}
