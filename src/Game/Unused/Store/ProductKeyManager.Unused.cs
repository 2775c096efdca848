namespace Orvane.Game.Store;

public sealed partial class ProductKeyManager
{
    public void LoadProductDesigns(Action<Outcome>? handler) => table.Load(handler);
    public List<ProductKeyDesign> GetProductKeyDesignList() => [.. table.Rows];
}
