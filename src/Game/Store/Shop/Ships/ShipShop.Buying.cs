using Orvane.Game.Home.Scene.Deeds;
using Orvane.Game.Home.Scene.Hud;
using Orvane.Game.Social.Fleet;
using Orvane.Game.Store.Payments;
using Orvane.Game.Tutorial;
using Orvane.Model.Rules.Fleets;
using Orvane.Model.Rules.Ships;

namespace Orvane.Game.Store.Shop.Ships;

/// <summary>The way to another hull.</summary>
public abstract partial class ShipShop
{
    /// <summary>Buys the hull. One that the player has had before costs nothing but time.</summary>
    public virtual void BuyShip()
    {
        if (!FleetRights.Allow(HelmDeed.UpgradeShip)) return;
        if (My.User.HasUnlockedShipDesign(Shown.ShipDesignId)) ShipBought();
        else Sell(Shown);
    }

    /// <summary>Called when the player wants a hull that they don't have.</summary>
    protected abstract void Sell(ShipDesign design);

    /// <summary>Buys the hull when the player has all that it asks for and costs.</summary>
    public void ConfirmBuyShip(ShipDesign design)
    {
        if (!IsEarned(design))
        {
            AlertController.ShowAlert(new("Requirements Not Met".Translate(),
                "You cannot purchase this ship hull until the following requirements have been fulfilled:".Translate(),
                IsError: true, Requirements: design.RequirementSets));
            return;
        }
        OvResourceGroup[] cost = HullWorks.Price(My.User, Hull, design);
        PaymentHelper.Instance.Raise(this, cost, ShipBought);
    }

    private void ShipBought()
    {
        TutorialManager.Instance.LargerShipBegun();
        shipsSubMenuBuyButton.Interactable = false;
        if (MainSceneUIManager.Instance is { } home)
        {
            Shipyard.Instance?.PurchaseShip(Shown);
            home.selectionBlocker.Active = false;
        }
        MenuPanelController.CloseAllMenuPanels();
    }
}
