using Orvane.Game.Entities;
using Orvane.Game.Entities.Rooms;
using Orvane.Game.Home.Crew.Blending;
using Orvane.Game.Home.Entities;
using Orvane.Game.Home.Items;
using Orvane.Game.Home.Menus.Ammo;
using Orvane.Game.Home.Menus.Repairs;
using Orvane.Game.Home.Rooms;
using Orvane.Game.Home.Rooms.Research;
using Orvane.Game.Home.Scene.Building;
using Orvane.Game.Home.Scene.Hud;
using Orvane.Game.Store;
using Orvane.Model.Rules.Deeds;
using Orvane.Model.Rules.Ships;

namespace Orvane.Game.Home.Scene.Deeds;

/// <summary>What rooms and modules need from time to time: charges, repairs and ammunition.</summary>
public sealed class RoomServices : HomePart<RoomServices>
{
    private const float CheckSeconds = 0.5f;

    public SceneObject rebuildAmmoButton = null!;

    /// <summary>The player has pressed the price of the charges: it is asked for again when they choose the room anew.</summary>
    public bool hasAskedToRefill;

    /// <summary>Something can be filled up, and the player has learned to do that all at once.</summary>
    private static bool OffersRearming =>
        ResearchManager.Instance.GetHighestCompletedResearchOfType(ResearchDesignType.CollectAll) is { ResearchDesign.Argument: > 1 }
        && My.Ship.IsRearmAvailable();

    public void ShowBlenderMenu()
    {
        if (Display.selectedRoom?.OvMainRoom is { } room) BlenderMenuPanel.Open(room);
        Display.PutEverythingDown();
    }

    public void ShowRepairMenu(OvItem broken)
    {
        RepairMenuPanel.Open(broken);
        Display.PutEverythingDown();
    }

    public void CancelResearchClicked()
    {
        SoundManager.Click();
        if (Display.selectedRoom is { } laboratory
            && ResearchManager.Instance.GetCurrentResearch(true) is { ResearchState: ResearchState.Researching } research)
            AlertController.Ask(() => ShipTolls.CallOff(research, My.Purse.IsOfFleet), () => research.ResearchTimeRemaining,
                "Cancel Research".Translate(),
                "Are you sure you want to cancel the current ongoing {0} Research? You will only receive a partial refund of any Research costs!"
                    .Translate($"<color=lime>{research.ResearchDesign?.ResearchName}</color>"),
                () => ResearchManager.Instance.CancelResearch(research.ResearchId,
                    this.WaitForAnswer(ended => CancelResearchComplete(ended, laboratory))));
        Display.Deselect();
    }

    /// <summary>Fills up the room's charges, and offers what is missing for that. The room's menu then says that it is full.</summary>
    public void RefillRoomChargesClicked()
    {
        if (EntityPicture.Of<RoomMainEntity>(Display.selectedObject) is not { Room: { } record } room) return;
        hasAskedToRefill = true;
        Display.selectionMenu.Refresh();
        RoomPrice cost = RoomPrice.Here(0, RoomRefill.Price(record));
        cost.Raise(this, () => RefillRoomCharges(room, cost));
    }

    /// <summary>Charges that come back by themselves are only hurried.</summary>
    public void RushRefillRoomChargesClicked()
    {
        if (EntityPicture.Of<RoomMainEntity>(Display.selectedObject) is not { Room: { } record } room) return;
        if (RoomRefill.SecondsLeft(record, My.Now) is not (> 0 and var left) || !RidudivExchange.CanPay(Prices.OfUpkeepTime(left))) return;
        new RushOffer(() => RoomRefill.SecondsLeft(record, My.Now), static price =>
            (My.Purse.IsUpkeepFree ? "Speed up ammo refill for {0}" : "Speed up ammo refill for {0}?")
                .Translate($"{price.quantity.ToWholeString()} {price.GetRawRewardName()}"))
            { IsUpkeep = true }
            .Ask("Rush".Translate(), price => RefillRoomCharges(room, new(0, 0, 0, price.quantity)));
    }

    /// <summary>Mends the chosen module.</summary>
    public void RepairModule()
    {
        if (EntityPicture.Of<ModuleEntity>(Display.selectedObject)
            is not { Item: { ItemDesign: { } design } item, roomEntity: { } room } module) return;
        RoomPrice price = RoomPrice.ToMend(design);
        if (price.Main is not { } cost) Repair();
        else AlertController.ShowOptionPanel("Item Repair".Translate(),
            "Do you want to repair this module for {0} {1}?".Translate(cost.quantity, cost.GetRewardName()),
            () => price.Raise(this, Repair));

        void Repair()
        {
            module.selectable = false;
            Display.Deselect();
            ItemManager.Instance.RepairItem(room.Id, item.ItemId, 1, this.WhileHere(ended =>
            {
                module.selectable = true;
                AlertController.ShowFailure(ended);
            }));
        }
    }

    /// <summary>Collects everything, where rooms make something, then offers to fill up all ammunition.</summary>
    public void RebuildAmmoClicked()
    {
        if (My.Place.Facilities.Produces) ResourceCollection.Instance?.CollectAllResources(null, animate: true, serverCall: true);
        Display.Open<RearmMenuPanel>();
    }

    protected override void Start()
    {
        // A gift may have brought simpler ammunition than the player makes by now: the price of a rearm counts it, too.
        RoomManager.Instance.CheckManufacture(My.Ship, null);
        Follow(static () => OffersRearming, isOffered => rebuildAmmoButton.Active = isOffered, CheckSeconds);
    }

    private static void CancelResearchComplete(Outcome ended, RoomMainEntity laboratory)
    {
        AlertController.ShowFailure(ended);
        if (ended.Succeeded) laboratory.StopProgressBarRoutine(true);
    }

    private void RefillRoomCharges(RoomMainEntity room, RoomPrice price)
    {
        if (room.Room is not { RoomDesign: { } design } record) return;
        RoomManager.Instance.RefillRoom(record.RoomId);
        price.Take();
        record.CapacityUsed = design.Capacity;
        record.ManufactureStartDate = My.Now;
        Display.selectionBlocker.Active = false;
        Display.selectionMenu.Refresh();
        room.UpdateManufactureProgressBar();
    }
}
