using Orvane.Game.Home.Scene.Deeds;
using Orvane.Game.Home.Scene.Hud;
using Orvane.Game.Social.Fleet;
using Orvane.Game.Store.Payments;
using Orvane.Game.Tutorial;
using Orvane.Model.Rules.Deeds;
using Orvane.Model.Rules.Fleets;
using Orvane.Model.Rules.Ships;

namespace Orvane.Game.Store.Shop.Ships;

/// <summary>The way to another hull.</summary>
public abstract partial class ShipShop
{
    protected static bool IsUpgrade(ShipDesign design) => HullWorks.IsUpgrade(My.User, Hull, design);

    /// <summary>Buys the hull. One that the player has had before costs nothing but time.</summary>
    public void BuyShip()
    {
        if (!FleetRights.Allow(HelmDeed.UpgradeShip)) return;
        ShipDesign design = Shown;
        bool isKnown = My.User.HasUnlockedShipDesign(design.ShipDesignId);
        string question = isKnown ? "Are you sure you want to switch to this ship hull?"
            : IsUpgrade(design) ? "Are you sure you want to upgrade to this ship hull?" : "Are you sure you want to purchase this ship hull?";
        AlertController.Ask(ShipTolls.Rebuild(My.User, My.Ship, design, My.Place.Facilities.HasCopies), design.ShipDesignName,
            question.Translate(), () =>
            {
                if (isKnown) ShipBought(design);
                else ConfirmBuyShip(design);
            });
    }

    /// <summary>Buys the hull when the player has all that it asks for and costs.</summary>
    private void ConfirmBuyShip(ShipDesign design)
    {
        if (!IsEarned(design))
        {
            AlertController.ShowAlert(new("Requirements Not Met".Translate(),
                "You cannot purchase this ship hull until the following requirements have been fulfilled:".Translate(),
                IsError: true, Requirements: design.RequirementSets));
            return;
        }
        OvResourceGroup[] cost = HullWorks.Price(My.User, Hull, design);
        PaymentHelper.Instance.Raise(this, cost, () => ShipBought(design), RidudivExchange.ShowRequired);
    }

    private void ShipBought(ShipDesign design)
    {
        TutorialManager.Instance.LargerShipBegun();
        shipsSubMenuBuyButton.Interactable = false;
        if (MainSceneUIManager.Instance is { } home)
        {
            Shipyard.Instance?.PurchaseShip(design);
            home.selectionBlocker.Active = false;
        }
        MenuPanelController.CloseAllMenuPanels();
    }
}
