using System.Collections;
using Orvane.Game.Home.Items;
using Orvane.Game.Home.Rooms;
using Orvane.Game.Home.Scene.Building;
using Orvane.Game.Social.Fleet;
using Orvane.Game.Store;
using Orvane.Model.Rules.Fleets;
using Orvane.Model.Rules.Ships;

namespace Orvane.Game.Home.Menus.Ammo;

/// <summary>What the room is to make. The ship shows it at once; the server gets the newest queue, one request after the other.</summary>
public sealed partial class AmmoCraftingMenuPanel
{
    /// <summary>How long after the last click the server hears what was called off.</summary>
    private const float CancelDelay = 0.5f;

    private const float FirstPause = 0.3f, Faster = 0.01f;

    private bool serverUpdating, hasNews, isRefused, cancelPointerDown;
    private float cancelDelayTimer;
    private int cancelItemDesignId;

    /// <summary>The scene may go before the server knows everything, so it is told now.</summary>
    protected override void OnDestroy()
    {
        if (HoldsChanges && !isRefused) SendQueue();
    }

    protected internal override bool HoldsChanges => hasNews || cancelDelayTimer > 0;

    /// <summary>The time that the whole queue still takes, in seconds.</summary>
    private double RemainingSeconds => Room.ManufactureItemQueue is { Count: > 0 } queue
        ? queue.Sum(static entry => entry.quantity * (double)(ItemManager.Instance.GetItemDesignByID(entry.resourceId)?.BuildTime ?? 0))
            - (My.Now - Room.ManufactureStartDate).TotalSeconds
        : 0;

    private int RushPrice => Prices.OfUpkeepTime(RemainingSeconds);

    /// <summary>Has something from the list made, if it finds room. What is missing for it can be bought.</summary>
    public void CraftItem(OvItem item, int quantity)
    {
        ItemDesign design = item.ItemDesign!;
        if (quantity < 1 || design.ItemSpace * quantity > FreeSpace) return;
        RoomPrice price = PriceOf(design, quantity);
        price.Raise(this, () => AddItemToCraftingQueue(design, quantity, price));
    }

    /// <summary>Calls one off and pays it back.</summary>
    public void CancelCraftingQueueItem(int index)
    {
        if (Room.ManufactureItemQueue.ElementAtOrDefault(index) is not { } entry
            || ItemManager.Instance.GetItemDesignByID(entry.resourceId) is not { } design) return;
        ShoppingList list = new(My.Ship, Room);
        list.CallOff(design);
        RoomManager.Instance.SendTargets(list.ChangedElsewhere);
        bool isCounting = cancelDelayTimer > 0;
        // Another kind doesn't hold up what was called off before.
        if (isCounting && design.ItemDesignId != cancelItemDesignId) UpdateMissileQueueToServer();
        TakeOut(design, 1);
        if (!isCounting) Run(ItemCraftingCancelTimer());
        (cancelDelayTimer, cancelItemDesignId) = (CancelDelay, design.ItemDesignId);
    }

    /// <summary>Has everything at once, for ridudiv.</summary>
    public void RushCraftingQueue()
    {
        if (!FleetRights.Allow(HelmDeed.RushAmmo) || Room.ManufactureString == "") return;
        OvResourceGroup price = RushPrice.ToRidudivObject();
        if (!RidudivExchange.CanPay(price)) return;
        // The server must know first what it is to finish.
        AfterUpdate(() =>
        {
            RoomManager.Instance.RushMissileBuild(Room.RoomId);
            My.Purse.Ridudiv -= price.quantity;
            SoundManager.Instance.PlaySound("SpeedUp.ogg");
            foreach (OvResourceGroup entry in Room.ManufactureItemQueue)
                My.Ship.GetItemByItemDesignId(entry.resourceId)?.Quantity += entry.quantity;
            Room.ManufactureStartDate = My.Now;
            Room.ManufactureString = "";
        });
    }

    /// <summary>One more of it can be stored when it is made.</summary>
    internal bool HasSpaceFor(OvItem item) => item.ItemDesign!.ItemSpace <= FreeSpace;

    private static RoomPrice PriceOf(ItemDesign design, int quantity) =>
        RoomPrice.Here(design.MineralCost * quantity, design.GasCost * quantity);

    private void AddItemToCraftingQueue(ItemDesign design, int quantity, RoomPrice price)
    {
        price.Take();
        if (new ShoppingList(My.Ship, Room).Raise(design, quantity) && targetQueuePanel.Active)
            AlertController.ShowAlert("Error".Translate(),
                "Some ammo have been removed from your target queue due to invalid amounts.".Translate(), isError: true);
        ManufactureQueue.Make(Room, design, quantity);
        UpdateMissileQueueToServer();
    }

    private void TakeOut(ItemDesign design, int quantity)
    {
        foreach ((ItemDesign paid, int part) in AmmoBill.CallOff(Room, design, quantity)) PriceOf(paid, -part).Take();
        List<OvResourceGroup> queue = Room.ManufactureItemQueue;
        ManufactureQueue.Add(queue, design.ItemDesignId, -quantity);
        Room.ManufactureItemQueue = queue.FindAll(static left => left.quantity > 0);
    }

    private void UpdateMissileQueueToServer()
    {
        hasNews = true;
        cancelDelayTimer = 0;
        if (!serverUpdating) CheckServerUpdate();
    }

    private void CheckServerUpdate()
    {
        serverUpdating = hasNews;
        rushButton.Interactable = !serverUpdating;
        if (hasNews) SendQueue();
    }

    private void SendQueue()
    {
        hasNews = false;
        string start = $"{Room.ManufactureStartDate:s}";
        RoomManager.Instance.BuyMissile(Room.RoomId, Room.ManufactureString, Room.TargetManufactureString, start, UpdateCraftingComplete);
    }

    private void UpdateCraftingComplete(Outcome<List<OvMainRoom>> queued)
    {
        isRefused = !queued.Succeeded;
        if (isRefused) SimpleManager.ReloadAfter(queued);
        else if (this.Exists()) CheckServerUpdate();
    }

    private IEnumerator ItemCraftingCancelTimer()
    {
        do
        {
            yield return null;
            cancelDelayTimer -= Stage.Clock.Delta;
        }
        while (cancelDelayTimer > 0);
        UpdateMissileQueueToServer();
    }

    /// <summary>Calls off one kind more and more quickly, as long as the player presses.</summary>
    private IEnumerator KeepCanceling(int index)
    {
        cancelPointerDown = true;
        int? kind = KindAt(index);
        for (float pause = FirstPause; cancelPointerDown && kind != null && KindAt(index) == kind; pause -= Faster)
        {
            CancelCraftingQueueItem(index);
            yield return Yielders.Get(Math.Max(0, pause));
        }
    }

    private int? KindAt(int index) => Room.ManufactureItemQueue.ElementAtOrDefault(index)?.resourceId;

    /// <summary>Goes on when the server knows the room as it is.</summary>
    private void AfterUpdate(Action action)
    {
        if (cancelDelayTimer > 0) UpdateMissileQueueToServer();
        if (!serverUpdating)
        {
            action();
            return;
        }
        AlertController.ShowWaitPanel();
        Run(Wait());

        IEnumerator Wait()
        {
            while (serverUpdating) yield return null;
            AlertController.HideWaitPanel();
            action();
        }
    }
}
