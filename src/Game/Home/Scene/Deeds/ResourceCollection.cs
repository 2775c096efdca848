using Orvane.Game.Home.Entities;
using Orvane.Game.Home.Rooms;
using Orvane.Game.Home.Scene.Hud;
using Orvane.Game.Home.Scene.Status;
using Orvane.Game.Regional.Channel;
using Orvane.Game.Social.Chat;
using Orvane.Game.Store;
using Orvane.Game.Store.Payments;
using Orvane.Game.Store.Shop;

namespace Orvane.Game.Home.Scene.Deeds;

/// <summary>What the buttons of the resource bar and of its small menu do: collect, fill up, and lead to where there is more.</summary>
public sealed partial class ResourceCollection : HomePart<ResourceCollection>
{
    public void ResourceSubMenuButtonClicked() => GetMore(Display.resourcePanel);

    public void ResourceSubMenuCollectButtonClicked() => Collect(Display.resourcePanel);

    /// <summary>Leads to where the player gets more of what they have chosen in that bar.</summary>
    public void GetMore(ResourcePanel bar)
    {
        SoundManager.Instance.PlaySound("menuOpen.ogg");
        switch (TakeChoice(bar))
        {
            case ResourceEntry.Ridudiv: HomeMenus.Instance?.OpenBankMenu(); break;
            case ResourceEntry.Crew: ShopMenuPanel.Open()?.OpenCrewsSubMenu(); break;
            case ResourceEntry.Minerals:
                AskToFill("Fill Minerals", static () => (My.Ship.MineralCapacity - My.Ship.TotalMinerals).ToMineralObject());
                break;
            case ResourceEntry.Gas: AskToFill("Fill Gas", static () => (My.Ship.GasCapacity - My.Ship.TotalGas).ToGasObject()); break;
            case ResourceEntry.Items:
                GameHooks.Current.ReportStep(BuriedPointEnum.InMarketPanel);
                Display.Open<ChatMenuPanel>()?.ShowTab((int)ChatMenuTab.Market, playSound: false);
                break;
            case ResourceEntry.Supplies:
                AskToFill("Fill Supplies", static () => (My.Ship.ShipDesign?.SupplyCapacity ?? 0).ToSuppliesObject());
                break;
            case ResourceEntry.Buildings: ShopButton.Instance?.ShopButtonClicked(); break;
        }
    }

    /// <summary>Takes what the rooms have made of the resource that the player has chosen in that bar.</summary>
    public void Collect(ResourcePanel bar)
    {
        ItemType? wanted = TakeChoice(bar) switch
        {
            ResourceEntry.Ridudiv => ItemType.Ridudiv,
            ResourceEntry.Minerals => ItemType.Mineral,
            ResourceEntry.Gas => ItemType.Gas,
            ResourceEntry.Items => ItemType.Missile,
            ResourceEntry.Supplies => ItemType.None,
            _ => null,
        };
        if (wanted is { } type) Collect(type, null, animate: true, serverCall: true);
    }

    /// <summary>
    /// Takes what all rooms have produced; the action runs at the end. Without a server call the server does so by itself, and then
    /// empties them however full the stores are.
    /// </summary>
    public void CollectAllResources(Action? endAction, bool animate, bool serverCall) =>
        Collect(ItemType.None, endAction, animate, serverCall);

    /// <summary>Takes what battles have left behind. The league's ships bring nothing back.</summary>
    public void CollectSalvage()
    {
        if (My.Place.Facilities.Produces) Collect(ItemType.Missile, null, animate: true, serverCall: true);
    }

    /// <param name="wanted">"Missile" stands for what battles have left behind, "None" for everything.</param>
    private void Collect(ItemType wanted, Action? endAction, bool animate, bool serverCall)
    {
        foreach (RoomMainEntity room in Home?.playerShipEntity?.roomEntities.OfType<RoomMainEntity>().ToArray() ?? [])
        {
            room.CatchUp();
            if (room is not { Pickup: { } pickup, RoomDesign: { } design }) continue;
            if (design.RoomType == RoomType.Bridge) room.ForgetPickup(fades: wanted != ItemType.None);
            else if (pickup is SalvageItemMainEntity salvage)
            {
                if (serverCall && (wanted == ItemType.None || wanted == ItemType.Missile && design.RoomType != RoomType.Recycling))
                    salvage.CollectResources(updateItems: false);
            }
            else if (wanted == ItemType.None || wanted == design.ManufactureType)
                room.CollectResources(animate, notifyServer: false, isLast: !serverCall);
        }
        if (serverCall)
            RoomManager.Instance.CollectAllResources(wanted.ToString(),
                this.WhileHere(ended => CollectAllResourcesComplete(ended, endAction)));
        else endAction?.Invoke();
    }

    private void CollectAllResourcesComplete(Outcome ended, Action? endAction)
    {
        NotificationController.UpdateResourceNotification();
        if (ended.Succeeded) endAction?.Invoke();
        else SimpleManager.ReloadAfter(ended);
    }

    private static ResourceEntry TakeChoice(ResourcePanel bar)
    {
        ResourceEntry chosen = bar.resourcesSubMenuSelection;
        bar.CloseResourceSubMenu();
        bar.DeactivateInvisibleScreen();
        return chosen;
    }

    private static void AskToFill(string title, Func<OvResourceGroup> left)
    {
        OvResourceGroup asked = left();
        if (asked.quantity < 1) return;
        AlertController.ShowMissingResourceOptionPanel(title.Translate(), asked, PriceOf(asked), () =>
        {
            // Something may have come aboard since the question. Nobody buys more than it has named.
            OvResourceGroup missing = left();
            if (missing.quantity > asked.quantity) missing = asked;
            if (missing.quantity < 1 || !RidudivExchange.CanPay(PriceOf(missing))) return;
            // The player sees it at once, and has no more to spend than that.
            My.Purse.Ridudiv -= PriceOf(missing).quantity;
            PaymentHelper.Instance.MakeADeposit(missing.resourceType, missing.quantity);
            if (missing.resourceType == CurrencyType.Supply)
                PurchaseManager.Instance.BuySuppliesWithRidudiv(missing.quantity, SimpleManager.ReloadAfter);
            else PurchaseManager.Instance.BuyItemWithRidudiv(missing.OvItem!.ItemDesignId, missing.quantity, SimpleManager.ReloadAfter);
        });

        static OvResourceGroup PriceOf(OvResourceGroup resources) =>
            Prices.GetRidudivRequiredToPurchaseResources(resources).ToRidudivObject();
    }
}
