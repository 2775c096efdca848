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
}
