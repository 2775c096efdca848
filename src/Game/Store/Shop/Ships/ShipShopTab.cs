using Orvane.Game.Home.Menus;
using Orvane.Game.Store.Payments;

namespace Orvane.Game.Store.Shop.Ships;

/// <summary>The shipyard as a part of another menu, with the prices on its button. It sells without a question.</summary>
public sealed class ShipShopTab : ShipShop
{
    public override void DisplayShopShip(bool resetImagePos, bool updateShipImage)
    {
        base.DisplayShopShip(resetImagePos, updateShipImage);
        SceneObject button = shipsSubMenuBuyButton.Object;
        SharedManager.Instance.DestroyAllChildObjects(button);
        OvResourceGroup[] price = IsOwned(Shown) ? [] : PriceOf(Shown);
        foreach (OvResourceGroup entry in price)
        {
            CostButtonUI cost = AddCost();
            cost.InitializeCost(entry);
            cost.text.Color = PriceColor.Of(PaymentHelper.Instance.CurrencyLackAmount(entry) == 0);
        }
        if (price.Length > 0) return;
        CostButtonUI free = AddCost();
        free.icon.Object.Active = false;
        free.text.Value = "FREE".Translate();
        free.Object.Interactable = false;

        CostButtonUI AddCost() => Stage.Templates.Create("BuyShipCost", button).Get<CostButtonUI>()!;
    }

    protected override void Sell(ShipDesign design) => Pay(PriceOf(design));

    protected override bool IsMissing(OvResourceGroup entry) => entry.resourceType != CurrencyType.Points && base.IsMissing(entry);

    private static OvResourceGroup[] PriceOf(ShipDesign design) => design.ShipLevel == Hull.ShipLevel ? design.UnlockCost : design.UpgradeCost;
}
