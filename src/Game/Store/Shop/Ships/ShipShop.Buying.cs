using Orvane.Game.Home.Items;
using Orvane.Game.Home.Scene.Hud;
using Orvane.Game.Home.Scene.Orders;
using Orvane.Game.Social.Fleet;
using Orvane.Game.Store.Payments;
using Orvane.Game.Tutorial;

namespace Orvane.Game.Store.Shop.Ships;

/// <summary>The way to another hull.</summary>
public abstract partial class ShipShop
{
    private static readonly CurrencyType[] convertible = [CurrencyType.Gas, CurrencyType.Mineral, CurrencyType.Supply];

    /// <summary>A hull that the player has had before costs nothing but time.</summary>
    public virtual void BuyShip()
    {
        SoundManager.Click();
        if (!FleetRights.Allow(static rights => rights.canUpgradeShip)) return;
        if (User.HasUnlockedShipDesign(Shown.ShipDesignId)) ShipBought(null);
        else Sell(Shown);
    }

    /// <summary>The player wants a hull that they don't have.</summary>
    protected abstract void Sell(ShipDesign design);

    /// <summary>
    /// Buys the hull when the player has all that it costs. Resources that they lack are offered for ridudiv, one after the other.
    /// </summary>
    protected void Pay(OvResourceGroup[] cost)
    {
        if (Array.Find(cost, IsMissing) is not { } lacking) ShipBought(cost);
        else if (convertible.Contains(lacking.resourceType)) PaymentHelper.Instance.PurchaseResourceWithRidudiv(lacking, this.WhileHere(bought =>
        {
            if (bought.Succeeded) Pay(cost);
            else SimpleManager.ReloadAfter(bought);
        }));
        else if (lacking.resourceType == CurrencyType.Ridudiv) RidudivExchange.ShowInsufficientRidudivDialogue(lacking);
        else if (lacking.resourceType == CurrencyType.Item) Refuse("Items Required", ItemManager.Instance.GetItemDesignByID(lacking.resourceId)?.ItemDesignName);
        else Refuse("Insufficient Resources", "Reward Points".Translate());
    }

    /// <summary>Unknown kinds of costs are left to the server.</summary>
    protected virtual bool IsMissing(OvResourceGroup entry) =>
        (convertible.Contains(entry.resourceType) || entry.resourceType is CurrencyType.Ridudiv or CurrencyType.Item or CurrencyType.Points)
        && PaymentHelper.Instance.CurrencyLackAmount(entry) > 0;

    private static void Refuse(string title, string? what) =>
        AlertController.ShowAlert(title.Translate(), "You don't have enough {0} to make this purchase!".Translate($"<color=lime>{what}</color>"), true);

    private void ShipBought(OvResourceGroup[]? cost)
    {
        if (TutorialManager.tutorialing && TutorialManager.Instance.CurrentStep >= TutorialStep.AdvanceBattleReduceEngine)
            TutorialManager.Instance.StepComplete(TutorialStep.TapShipUpgradeButton);
        shipsSubMenuBuyButton.Interactable = false;
        if (MainSceneUIManager.Instance is { } home)
        {
            Shipyard.Instance?.PurchaseShip(Shown, cost);
            home.selectionBlocker.Active = false;
        }
        MenuPanelController.CloseAllMenuPanels();
    }
}
