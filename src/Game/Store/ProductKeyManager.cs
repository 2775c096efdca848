namespace Orvane.Game.Store;

/// <summary>What the products of the bank cost.</summary>
public sealed partial class ProductKeyManager : DesignManager<ProductKeyManager>
{
    private readonly DesignTable<ProductKeyDesign> table;

    public ProductKeyManager() =>
        table = Table("ProductKeyDesigns", ProductKeyDesignContainer.LoadFromText, _ => null, design => design.ProductKeyDesignId);
    public void DownloadProductKeyDesigns(Action<Outcome>? handler) => table.Download(handler);

    /// <summary>The key's price is in hundredths.</summary>
    public ProductKeyDesign? GetProductKeyDesignByKEY(string productKey) => table.Rows.Find(design => design.ProductKey == productKey);
}
