using Orvane.Game.Home.Menus;

namespace Orvane.Game.Store.Shop.Ships;

/// <summary>The shipyard as a part of another menu, with the prices on its button. It sells without a question.</summary>
public sealed class ShipShopTab : ShipShop
{
    public override void DisplayShopShip(bool resetImagePos, bool updateShipImage)
    {
        base.DisplayShopShip(resetImagePos, updateShipImage);
        OvResourceGroup?[] price = IsOwned(Shown) ? [] : PriceOf(Shown);
        Stage.Templates.Get("BuyShipCost").Fill(shipsSubMenuBuyButton.Object, price.Length > 0 ? price : [null], static (CostButtonUI cost, OvResourceGroup? entry) =>
        {
            cost.icon.Object.Active = entry != null;
            if (entry != null)
            {
                cost.InitializePrice(entry);
                return;
            }
            cost.text.Value = "FREE".Translate();
            cost.text.Color = Color.White;
            cost.Object.Interactable = false;
        });
    }

    protected override void Sell(ShipDesign design) => Pay(PriceOf(design));

    protected override bool IsMissing(OvResourceGroup entry) => entry.resourceType != CurrencyType.Points && base.IsMissing(entry);

    private static OvResourceGroup[] PriceOf(ShipDesign design) => design.ShipLevel == Hull.ShipLevel ? design.UnlockCost : design.UpgradeCost;
}
