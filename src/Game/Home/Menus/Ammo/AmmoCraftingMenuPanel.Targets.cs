using Orvane.Game.Home.Items;
using Orvane.Game.Home.Rooms;
using Orvane.Game.Home.Scene.Building;
using Orvane.Game.Net.Account;

namespace Orvane.Game.Home.Menus.Ammo;

/// <summary>What the ship shall always have, and the button that makes what is missing of it.</summary>
public sealed partial class AmmoCraftingMenuPanel
{
    public SceneObject targetQueuePanel = null!;
    public List<AmmoCraftingTargetQueueItem> targetSlots = [];
    public Button clearTargetButton = null!, rearmButton = null!;

    public void TargetQueueInfoClicked()
    {
        SoundManager.Instance.PlaySound("Click.ogg");
        AlertController.ShowAlert("Rearm Target Queue".Translate(),
            "The Target Queue lists the maximum quantities of each available ammo type that will be rebuilt when Rearm is triggered.".Translate());
    }

    public void ClearTargetManufactureQueue()
    {
        SoundManager.Instance.PlaySound("Click.ogg");
        AlertController.ShowWaitPanel("Please wait...".Translate());
        SendTargets("", ended =>
        {
            AlertController.HideWaitPanel();
            if (ended.Succeeded) Room.TargetManufactureString = "";
        });
    }

    /// <summary>Asks before it makes what is missing.</summary>
    public void RearmRoom()
    {
        SoundManager.Instance.PlaySound("Click.ogg");
        int free = Math.Min(MaxStorage - TotalStorageUsed, MaxQueue - TotalQueue);
        List<OvResourceGroup> queue = Room.ManufactureItemQueue;
        RoomPrice price = default;
        foreach (OvResourceGroup target in Room.TargetManufactureItemQueue)
        {
            if (ItemManager.Instance.GetItemDesignByID(target.resourceId) is not { ItemSpace: > 0 } design) continue;
            int missing = Math.Min(target.quantity - (Ship.GetItemByItemDesignId(design.ItemDesignId)?.Quantity ?? 0) - Room.GetManufactureQueueItemCountById(design.ItemDesignId), free / design.ItemSpace);
            if (missing < 1) continue;
            AddTo(queue, design.ItemDesignId, missing);
            free -= missing * design.ItemSpace;
            RoomPrice more = PriceOf(design, missing);
            price = new(price.Minerals + more.Minerals, price.Gas + more.Gas, price.Supplies + more.Supplies, 0);
        }
        string cost = string.Join(", ", price.Resources.Select(static entry => $"{entry.quantity} {entry.GetRewardName()}"));
        AlertController.ShowOptionPanel("Rearm".Translate(), cost == "" ? "Are you sure you want to rearm this room?".Translate()
            : "Are you sure you want to rearm this room for {0}?".Translate(cost), () =>
        {
            if (!price.IsAtHand)
            {
                AlertController.ShowAlert("资源不足".Translate(), "资源不够重新武装".Translate());
                return;
            }
            price.Take();
            Queue(queue);
        });
    }

    private void UpdateTargetManufactureQueue()
    {
        List<OvResourceGroup> targets = Room.TargetManufactureItemQueue;
        // What is wanted comes first.
        OvItem[] listed = [.. validItems.OrderBy(item => targets.FindIndex(target => target.resourceId == item.ItemDesignId) is >= 0 and var place ? place : int.MaxValue)];
        for (int i = 0; i < targetSlots.Count; i++)
        {
            targetSlots[i].Object.Active = i < listed.Length;
            if (i >= listed.Length) continue;
            OvItem item = listed[i];
            targetSlots[i].icon.SetImageSprite(item.Skin?.Sprite ?? item.ItemDesign!.ImageSprite, nativeSize: false);
            targetSlots[i].quantityText.Value = $"x{Room.GetTargetManufactureQueueItemCountById(item.ItemDesignId)}";
            targetSlots[i].clickAction = () => ShowTargetRearmQueuePanel(item);
        }
        clearTargetButton.Interactable = targets.Count > 0;
        rearmButton.Interactable = TotalQueue < MaxQueue && TotalStorageUsed < MaxStorage && targets.Exists(target =>
            (Ship.GetItemByItemDesignId(target.resourceId)?.Quantity ?? 0) + Room.GetManufactureQueueItemCountById(target.resourceId) < target.quantity);
    }

    /// <summary>Who makes more than the ship shall have wants to have more from now on.</summary>
    private void RaiseTarget(ItemDesign design, int quantity)
    {
        List<OvResourceGroup> targets = Room.TargetManufactureItemQueue;
        int free = design.ItemSpace > 0 ? (MaxQueue - Room.GetTotalTargetManufactureQueueSpaceUsed()) / design.ItemSpace : 0;
        int more = Math.Min(free, Math.Min(quantity, StoredAndQueued(design) + quantity - Room.GetTargetManufactureQueueItemCountById(design.ItemDesignId)));
        if (more < 1) return;
        AddTo(targets, design.ItemDesignId, more);
        Room.TargetManufactureItemQueue = targets;
    }

    /// <summary>In all rooms of this kind.</summary>
    private int StoredAndQueued(ItemDesign design) => (Ship.GetItemByItemDesignId(design.ItemDesignId)?.Quantity ?? 0)
        + Ship.GetTotalManufactureQueueCountForItem(design.ItemDesignId, Design.ItemRank, Design.RoomType, Design.ManufactureType);

    private void SetTarget(OvItem item, int quantity)
    {
        List<OvResourceGroup> targets = Room.TargetManufactureItemQueue;
        AddTo(targets, item.ItemDesignId, quantity - Room.GetTargetManufactureQueueItemCountById(item.ItemDesignId));
        Room.TargetManufactureItemQueue = targets;
        Room.VerifyTargetManufactureQueue();
        SendTargets(Room.TargetManufactureString, null);
    }

    private void SendTargets(string targets, Action<Outcome>? applied)
    {
        void Answer(Outcome ended)
        {
            applied?.Invoke(ended);
            if (!ended.Succeeded) AlertController.ShowAlert("Oops".Translate(), ended.Message, true);
            else if (this.Exists()) UpdateTargetManufactureQueue();
        }

        if (UserManager.leagueLogin) RoomManager.Instance.SetTargetManufactureStringByChinaApi(Room.RoomId, targets, Answer);
        else RoomManager.Instance.SetTargetManufactureString(Room.RoomId, targets, Answer);
    }
}
