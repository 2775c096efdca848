namespace Orvane.Game.Home.Menus.Skins;

/// <summary>All that a set of skins costs, side by side on a button.</summary>
public sealed class SkinPrice : Component
{
    public Template costTemplate = null!;

    public void Show(SkinSet set) => costTemplate.Fill(Object, set.Cost, static (CostButtonUI price, OvResourceGroup entry) =>
    {
        price.InitializePrice(entry);
        // A press on the price buys, too.
        price.Object.AcceptsPointer = false;
    });
}
