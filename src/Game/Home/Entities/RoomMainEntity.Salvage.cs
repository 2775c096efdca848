using Orvane.Game.Entities;
using Orvane.Game.Home.Items;
using Orvane.Game.Home.Rooms;
using Orvane.Game.Social;
using Orvane.Game.Store.Payments;
using Orvane.Game.Visuals.Effects;
using Orvane.Model.Rules.Ships;

namespace Orvane.Game.Home.Entities;

/// <summary>What is left at a room after a battle, and what the fleet's printers print.</summary>
public partial class RoomMainEntity
{
    /// <summary>Takes into the ship's stores what fits, and tells what that was.</summary>
    /// <param name="notifyServer">Who collects everything at once tells the server of that.</param>
    public List<OvResourceGroup> CollectSalvage(bool notifyServer)
    {
        if (OvMainRoom is not { } room || shipEntity?.OvShip is not { } ship) return [];
        string waiting = room.SalvageString;
        List<OvResourceGroup> salvage = SalvageCrate.Take(room, ship);
        if (salvage.Count == 0)
        {
            if (Pickup is { } full) SayFull(full);
            return salvage;
        }
        foreach (OvResourceGroup entry in salvage) StoreWhatFits(ship, entry);
        TakePickup();
        CheckSalvage();
        if (!notifyServer) return salvage;
        RoomManager.Instance.CollectSalvage(room.RoomId, ended =>
        {
            if (ended.Succeeded) return;
            room.SalvageString = waiting;
            TakeOut(ship, salvage);
            ReloadItems(ship);
        });
        return salvage;
    }

    /// <summary>A print counts at once.</summary>
    public void CollectPrintedItems()
    {
        if (shipEntity?.OvShip == null || My.ShipIfAny is not { } own) return;
        List<OvResourceGroup> print = TakePrint();
        AllianceManager.Instance.InteractWithStarbaseRoom(Id, ended =>
        {
            if (!ended.Succeeded) TakeOut(own, print);
            AlertController.ShowFailure(ended);
        });
        TakePickup();
        foreach (OvResourceGroup entry in print) StoreWhatFits(own, entry);
    }

    public void CollectPrintedRidudiv(int ridudivGained)
    {
        TakePrint();
        AllianceManager.Instance.InteractWithStarbaseRoom(Id, AlertController.ShowFailure);
        if (resourceObject is { Parent: { } layer } picture)
            layer.ShowRisingText($"{ridudivGained}", ColorHelper.Lime, picture.Box.WorldPosition);
        Discard(TakePickup());
    }

    /// <summary>The next one begins now, not when the server has answered: until then the same one would be offered again.</summary>
    private List<OvResourceGroup> TakePrint()
    {
        if (AllianceManager.Instance.GetUserFleetCollectionByRoomId(Id) is not { } collection) return [];
        collection.StartDate = My.Now;
        return collection.Rewards;
    }

    public override void CheckPrint()
    {
        if (RoomDesign is not { RoomType: RoomType.Printer } design
            || Room is not { IsWorking: true, CapacityUsed: > 0 } room) return;
        if (AllianceManager.Instance.GetUserFleetCollectionByRoomId(Id) is not { } collection) return;
        if (!Production.HasPrinted(room, collection, My.Now) || Pickup != null) return;
        OfferPickup(new ResourceItemMainEntity { type = design.ManufactureType, maximum = 1, Quantity = 1 },
            $"{room.RoomName}PrintedRidudivItem", design.ManufactureType == ItemType.Ridudiv ? "iconCash" : "PrinterCrateClosed");
        resourceObject?.GetOrAdd<PunchAnimator>().StartAnimation(1);
    }

    private void CheckSalvage()
    {
        if (OvMainRoom is not { SalvageString: not "" } room || Pickup != null) return;
        OfferPickup(new SalvageItemMainEntity { maximum = 1, Quantity = 1 }, $"{room.RoomName}SalvageCrate", "AmmoRecycleBoxIcon");
        resourceObject?.Add<SalvageEntity>().sourceRoom = this;
    }

    /// <summary>Takes a part of it where there is no place for all.</summary>
    private static void StoreWhatFits(OvShip ship, OvResourceGroup entry)
    {
        switch (entry.resourceType)
        {
            case CurrencyType.Gas: ship.TotalGas = Sum(ship.TotalGas, entry.quantity, ship.GasCapacity); break;
            case CurrencyType.Mineral: ship.TotalMinerals = Sum(ship.TotalMinerals, entry.quantity, ship.MineralCapacity); break;
            case CurrencyType.Ridudiv: My.User.Credits += entry.quantity; break;
            case CurrencyType.Item when ItemManager.Instance.GetItemDesignByID(entry.resourceId) is { } design:
                StoreItems(ship, entry, design);
                break;
        }
    }

    /// <summary>A gain never makes less of what is there.</summary>
    private static int Sum(int held, int gain, int capacity) => (int)Math.Max(held, Math.Min((long)held + gain, capacity));

    private static void StoreItems(OvShip ship, OvResourceGroup entry, ItemDesign design)
    {
        int gain = design.ItemSpace < 1 ? entry.quantity
            : Math.Clamp(StoreRooms.SpaceFor(ship, design) / design.ItemSpace, 0, entry.quantity);
        if (ship.GetItemByItemDesignId(entry.resourceId) is { } stack) stack.Quantity += gain;
        // A stack that has no number yet comes with the server's answer.
        else if (gain > 0 && entry.databaseId > 0)
            ship.AddItemToShip(new OvMainItem
            {
                ItemId = (int)entry.databaseId,
                ItemDesignId = entry.resourceId,
                Quantity = gain,
                ShipId = ship.ShipId,
            });
    }

    private static void TakeOut(OvShip ship, List<OvResourceGroup> salvage)
    {
        foreach (OvResourceGroup entry in salvage)
        {
            if (entry.resourceType != CurrencyType.Item) PaymentHelper.Instance.MakeAPayment(entry);
            else if (ship.GetItemByItemDesignId(entry.resourceId) is { } stack)
                stack.Quantity = Math.Max(0, stack.Quantity - entry.quantity);
        }
    }

    /// <summary>Only the server knows how much of it there was a place for.</summary>
    private static void ReloadItems(OvShip ship) =>
        ItemManager.Instance.DownloadItems<OvMainItem>(ended =>
        {
            if (ended.Succeeded) ended.Value.FindAll(item => item.ShipId == ship.ShipId).ForEach(item => ship.AddItemToShip(item));
            else AlertController.ShowError(ended.Message, GameController.LoadAgain);
        });
}
