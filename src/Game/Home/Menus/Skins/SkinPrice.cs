namespace Orvane.Game.Home.Menus.Skins;

/// <summary>All that a set of skins costs, side by side.</summary>
public sealed class SkinPrice : Component
{
    public Template costTemplate = null!;

    public void Show(SkinSet set)
    {
        // On a button, a press on the price buys. Beside one it tells what that is.
        bool isOnButton = Object.GetAbove<Button>() != null;
        costTemplate.Fill(Object, set.Cost, (CostButtonUI price, OvResourceGroup entry) =>
        {
            price.InitializePrice(entry);
            if (isOnButton) price.Object.AcceptsPointer = false;
        });
    }
}
