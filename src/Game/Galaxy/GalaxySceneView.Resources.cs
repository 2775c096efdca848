using Orvane.Game.Home.Scene.Hud;
using Orvane.Game.Net.Account;
using Orvane.Game.Social.Chat;
using Orvane.Game.Store.Shop;

namespace Orvane.Game.Galaxy;

/// <summary>What the buttons of the resource bar and of its small menu do.</summary>
public sealed partial class GalaxySceneView
{
    public void ShowResourceSubMenu(int type) => resourcePanel.ShowResourceSubMenu(type);

    /// <summary>Leads to where the player gets more of it.</summary>
    public void ResourceSubMenuButtonClicked()
    {
        Sounds.PlaySound("menuOpen.ogg");
        int chosen = resourcePanel.resourcesSubMenuSelection;
        resourcePanel.CloseResourceSubMenu();
        resourcePanel.DeactivateInvisibleScreen();
        switch (chosen)
        {
            case 0: OpenBankMenu(); break;
            case 1: ShopMenuPanel.Open()?.OpenCrewsSubMenu(); break;
            case 2: Fill("Fill Minerals", PlayerShip.MineralOvItem, PlayerShip.MineralCapacity - PlayerShip.TotalMinerals); break;
            case 3: Fill("Fill Gas", PlayerShip.GasOvItem, PlayerShip.GasCapacity - PlayerShip.TotalGas); break;
            case 4: OpenMenuPanel("ChatMenuPanel", static panel => panel!.Get<ChatMenuPanel>()?.SetCurrentTab((int)ChatMenuTab.Market)); break;
            case 5: FillSupplies(); break;
        }
    }

    public void OpenBankMenu() => OpenMenuPanel("BankMenuPanel");

    public void ResourceSubMenuCollectButtonClicked()
    {
        Sounds.PlaySound("Click.ogg");
        int chosen = resourcePanel.resourcesSubMenuSelection;
        resourcePanel.CloseResourceSubMenu();
        resourcePanel.DeactivateInvisibleScreen();
        if (chosen is 0 or 2 or 3 or 4 or 5) MainSceneUIManager.Instance?.CollectAllResources(UpdateAllResourcePanels, false, true);
    }

    public void ResourceSubMenuCollectRidudivButtonClicked() => ResourceSubMenuCollectButtonClicked();

    /// <summary>Offers to buy what still finds room.</summary>
    private void Fill(string title, OvItem? stack, int amount)
    {
        if (stack == null || amount < 1) return;
        OvResourceGroup missing = new(stack.ItemDesign?.ItemType == ItemType.Gas ? CurrencyType.Gas : CurrencyType.Mineral, amount) { OvItem = stack }, price = PriceOf(amount);
        AlertController.ShowMissingResourceOptionPanel(title.Translate(), missing, price, () => SharedManager.ConvertRidudivToResource(missing, price, new(Object, FillSuccess)));
    }

    private void FillSupplies()
    {
        int amount = (PlayerShip.ShipDesign?.EquipmentCapacity ?? 0) * 100 - UserManager.Supplies;
        if (amount < 1) return;
        OvResourceGroup price = PriceOf(amount);
        AlertController.ShowMissingResourceOptionPanel("Fill Supplies".Translate(), new(CurrencyType.Supply, amount), price, () => SharedManager.ConvertRidudivToSupplies(amount, price, new(Object, FillSuccess)));
    }

    private void FillSuccess(ServerPurchase? purchase)
    {
        if (purchase?.error is { } error) Failed(error);
        else UpdateAllResourcePanels();
    }

    private static OvResourceGroup PriceOf(int amount) => new(CurrencyType.Ridudiv, SharedManager.Instance.GetRidudivRequiredToPurchaseResources(amount));
}
