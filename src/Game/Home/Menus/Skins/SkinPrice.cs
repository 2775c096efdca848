using Orvane.Game.Store.Payments;

namespace Orvane.Game.Home.Menus.Skins;

/// <summary>All that a set of skins costs, side by side on a button.</summary>
public sealed class SkinPrice : Component
{
    public Template costTemplate = null!;

    public void Show(SkinSet set)
    {
        SharedManager.Instance.DestroyAllChildObjects(Object);
        foreach (OvResourceGroup entry in set.Cost)
        {
            CostButtonUI price = costTemplate.Create<CostButtonUI>(Object);
            price.InitializeCost(entry);
            // A press on the price buys, too.
            price.Object.AcceptsPointer = false;
            price.text.Color = PriceColor.Of(PaymentHelper.Instance.CurrencyLackAmount(entry) == 0);
        }
    }
}
