namespace Orvane.Game.Store;

/// <summary>What the products of the bank cost.</summary>
public sealed partial class ProductKeyManager : DesignManager<ProductKeyManager>
{
    public void LoadProductDesigns(OvsDownloadCompletionHandler? handler) => Pending.Fail(handler);
    public void DownloadProductKeyDesigns(OvsDownloadCompletionHandler? handler) => Pending.Fail(handler);

    /// <summary>Its price is in hundredths.</summary>
    public ProductKeyDesign? GetProductKeyDesignByKEY(string productKey) => Pending.Noted<ProductKeyDesign?>(null);
}
