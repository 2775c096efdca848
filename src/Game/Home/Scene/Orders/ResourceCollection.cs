using Orvane.Game.Entities.Rooms.Home;
using Orvane.Game.Home.Rooms;
using Orvane.Game.Home.Scene.Hud;
using Orvane.Game.Home.Scene.Status;
using Orvane.Game.Regional.Channel;
using Orvane.Game.Regional.LiveOps;
using Orvane.Game.Regional.Novice.Purchases;
using Orvane.Game.Social.Chat;
using Orvane.Game.Store;
using Orvane.Game.Store.Shop;

namespace Orvane.Game.Home.Scene.Orders;

/// <summary>What the buttons of the resource bar and of its small menu do: collect, fill up, and lead to where there is more.</summary>
public sealed class ResourceCollection : HomePart<ResourceCollection>
{
    /// <summary>How many supplies the ship can hold for each place that its hull has for equipment.</summary>
    private const int SuppliesForPlace = 100;

    public void ResourceSubMenuButtonClicked() => GetMore(Display.resourcePanel);

    public void ResourceSubMenuCollectButtonClicked() => Collect(Display.resourcePanel);

    /// <summary>Leads to where the player gets more of what they have chosen in that bar.</summary>
    public void GetMore(ResourcePanel bar)
    {
        SoundManager.Instance.PlaySound("menuOpen.ogg");
        switch (TakeChoice(bar))
        {
            case 0: HomeMenus.Instance?.OpenBankMenu(); break;
            case 1: ShopMenuPanel.Open()?.OpenCrewsSubMenu(); break;
            case 2: AskToFill("Fill Minerals", (My.Ship.MineralCapacity - My.Ship.TotalMinerals).ToMineralObject()); break;
            case 3: AskToFill("Fill Gas", (My.Ship.GasCapacity - My.Ship.TotalGas).ToGasObject()); break;
            case 4:
                BaseChannelSDK.Instance.ReportPlatformUserLoginInfo(31);
                Display.Open<ChatMenuPanel>()?.ShowTab((int)ChatMenuTab.Market, playSound: false);
                break;
            case 5: AskToFill("Fill Supplies",
                ((My.Ship.ShipDesign?.EquipmentCapacity ?? 0) * SuppliesForPlace).ToSuppliesObject()); break;
            case 6: ShopButton.Instance?.ShopButtonClicked(); break;
        }
    }

    /// <summary>Takes what the rooms have made of it.</summary>
    public void Collect(ResourcePanel bar)
    {
        SoundManager.Click();
        ItemType? wanted = TakeChoice(bar) switch
        {
            0 => ItemType.Ridudiv,
            2 => ItemType.Mineral,
            3 => ItemType.Gas,
            4 => ItemType.Missile,
            5 => ItemType.None,
            _ => null,
        };
        if (wanted is { } type) Collect(type, null, animate: true, serverCall: true);
    }

    /// <summary>The regional edition's monthly card: its reward, or where to get one.</summary>
    public void ResourceSubMenuCollectRidudivButtonClicked()
    {
        if (ActivityManager.Instance.monthCardInfo != null)
        {
            UseMonthlyCard();
            return;
        }
        AlertController.ShowWaitPanel();
        ActivityManager.Instance.RequestMonthCardData(success =>
        {
            AlertController.HideWaitPanel();
            if (success && this.Exists()) UseMonthlyCard();
        });
    }

    /// <summary>
    /// Takes what all rooms have produced; the action runs at the end. Without a server call the server does so by itself, and then
    /// empties them however full the stores are.
    /// </summary>
    public void CollectAllResources(Action? endAction, bool animate, bool serverCall) =>
        Collect(ItemType.None, endAction, animate, serverCall);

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
        else CollectAllResourcesComplete(new(), endAction);
    }

    private void CollectAllResourcesComplete(Outcome ended, Action? endAction)
    {
        if (!ended.Succeeded)
        {
            AlertController.HideWaitPanel();
            SimpleManager.ReloadAfter(ended);
            return;
        }
        endAction?.Invoke();
    }

    private static int TakeChoice(ResourcePanel bar)
    {
        int chosen = bar.resourcesSubMenuSelection;
        bar.CloseResourceSubMenu();
        bar.DeactivateInvisibleScreen();
        return chosen;
    }

    private void AskToFill(string title, OvResourceGroup missing)
    {
        if (missing.quantity < 1) return;
        OvResourceGroup price = Prices.GetRidudivRequiredToPurchaseResources(missing).ToRidudivObject();
        AlertController.ShowMissingResourceOptionPanel(title.Translate(), missing, price, () =>
        {
            if (missing.resourceType == CurrencyType.Supply)
                RidudivExchange.ConvertRidudivToSupplies(missing.quantity, price, SimpleManager.ReloadUnlessRefused);
            else RidudivExchange.ConvertRidudivToResource(missing, price, SimpleManager.ReloadUnlessRefused);
        });
    }

    private void UseMonthlyCard()
    {
        if (ActivityManager.Instance.monthCardInfo?.Msg?.Info?.state == MonthCardState.Waits)
        {
            ActivityManager.Instance.TakeMonthCard();
            return;
        }
        ActivityManager.Instance._curActivityID = ActivityID.MonthlySupply;
        Display.Open<PurchaseActivityPanel>();
    }
}
