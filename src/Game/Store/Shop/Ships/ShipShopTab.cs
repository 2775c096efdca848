using Orvane.Game.Home.Menus;
using Orvane.Model.Rules.Ships;

namespace Orvane.Game.Store.Shop.Ships;

/// <summary>The shipyard as a part of another menu, with the prices on its button.</summary>
public sealed class ShipShopTab : ShipShop
{
    protected override void Start()
    {
        ShowWhole();
        ShipShopMenuPanel.WithPictures(() => UpdateShipsSubMenu());
    }

    public override void DisplayShopShip(bool resetImagePos, bool updateShipImage)
    {
        base.DisplayShopShip(resetImagePos, updateShipImage);
        OvResourceGroup?[] price = IsOwned(Shown) ? [] : HullWorks.Price(My.User, Hull, Shown);
        Stage.Templates.Get("BuyShipCost")
            .Fill(shipsSubMenuBuyButton.Object, price.Length > 0 ? price : [null], static (CostButtonUI cost, OvResourceGroup? entry) =>
            {
                cost.icon.Object.Active = entry != null;
                if (entry != null) cost.InitializePrice(entry);
                else cost.ShowFree();
                // A click on the price buys, too.
                cost.Object.AcceptsPointer = false;
            });
    }

    /// <summary>What is in the way of the sale. Other conditions aren't told here.</summary>
    protected override (string? Obstacle, bool CanBuy) FindObstacle(ShipDesign design) =>
        base.FindObstacle(design) is (_, false) refused ? refused : (null, true);
}
