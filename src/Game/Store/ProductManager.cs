using Orvane.Game.Regional.Channel;

namespace Orvane.Game.Store;

/// <summary>What the platforms' stores call the products of the bank.</summary>
public sealed partial class ProductManager : DesignManager<ProductManager>
{
    private readonly DesignTable<ProductDesign> table;

    public ProductManager() =>
        table = Table("ProductDesigns", ProductDesignContainer.LoadFromText, _ => null, design => design.ProductDesignId);
    public void DownloadProductDesigns(Action<Outcome>? handler) => table.Download(handler);

    /// <summary>The product of a key on this platform.</summary>
    public ProductDesign? GetProductDesignByKEY(string productKey) => table.Rows
        .Where(design => design.ProductKey == productKey && design.PlatformType == BaseChannelSDK.Instance.GetPlatformType())
        .MinBy(design => design.ProductDesignId);
}
