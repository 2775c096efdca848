namespace Orvane.Game.Store;

public sealed partial class ProductManager
{
    public void LoadProductDesigns(Action<Outcome>? handler) => table.Load(handler);
}
