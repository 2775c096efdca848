/*
 * Passes the loading and parsing of product key designs on to the table, or reads them without
 * touching it when addToCacheList is false.
 */
namespace Orvane.Game.Store;

public sealed partial class ProductKeyManager
{
    public void LoadProductDesigns(Action<Outcome>? handler) => table.Load(handler);
    /// <summary>
    /// A new list, so sorting or adding to it leaves the table's own rows alone.
    /// </summary>
    public List<ProductKeyDesign> GetProductKeyDesignList() => [.. table.Rows];

    public void ParseProductKeyDesigns(string xml) => table.Parse(xml);

    /// <summary>Reads a list; it takes the place of the known one if asked for.</summary>
    public List<ProductKeyDesign> ParseProductKeyDesigns(string xml, bool addToCacheList)
    {
        if (addToCacheList) table.Parse(xml);
        // Read from the text a second time even after caching, so the result holds this text's
        // designs and not table.Rows.
        return new Reply(xml).All<ProductKeyDesign>();
    }

    public ProductKeyDesign? ParseProductKeyDesign(string xml, bool addToCacheList) =>
        addToCacheList ? table.ParseRow(xml) : OvObject.Deserialize<ProductKeyDesign>(xml);
}
