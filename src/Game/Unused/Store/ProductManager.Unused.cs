using Orvane.Game.Regional.Channel;

namespace Orvane.Game.Store;

public sealed partial class ProductManager
{
    public void LoadProductDesigns(Action<Outcome>? handler) => table.Load(handler);
    public List<ProductDesign> GetProductDesignList() => [.. table.Rows];

    /// <summary>What the store of this platform sells.</summary>
    public List<ProductDesign> GetPlatformProducts() => [.. table.Rows
        .Where(static design => design.PlatformType == BaseChannelSDK.Instance.GetPlatformType())
        .OrderBy(static design => design.ProductDesignId)];

    public void ParseProductDesigns(string xml) => table.Parse(xml);

    /// <summary>Reads a list; it takes the place of the known one if asked for.</summary>
    public List<ProductDesign> ParseProductDesigns(string xml, bool addToCacheList)
    {
        if (addToCacheList) table.Parse(xml);
        return new Reply(xml).All<ProductDesign>();
    }

    public ProductDesign? ParseProductDesign(string xml, bool addToCacheList) =>
        addToCacheList ? table.ParseRow(xml) : OvObject.Deserialize<ProductDesign>(xml);
}
