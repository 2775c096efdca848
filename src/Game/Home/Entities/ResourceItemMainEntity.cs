using Orvane.Game.Battle.Service;
using Orvane.Game.Home.Items;
using Orvane.Game.Home.Scene.Deeds;
using Orvane.Game.Social;

namespace Orvane.Game.Home.Entities;

/// <summary>Minerals, gas, supplies or ridudiv waiting above their room, or the print of the fleet's printer.</summary>
public sealed class ResourceItemMainEntity : ItemMainEntity
{
    public override void CollectResources(bool updateItems = true)
    {
        if (sourceRoom is not RoomMainEntity { RoomDesign: { } design } room) return;
        if (BattleManager.Plan.isInspectingStarbase && design.RoomType == RoomType.Printer)
        {
            CollectPrint(room, design);
            return;
        }
        if (design.RoomType == RoomType.Bridge)
        {
            Lock();
            room.ForgetPickup(fades: true);
            ResourceCollection.Instance?.CollectAllResources(null, animate: true, serverCall: true);
        }
        else room.CollectResources(animate: true, notifyServer: true);
        NotificationController.UpdateResourceNotification();
    }

    /// <summary>What doesn't fit stays where it is. From the league it all goes home.</summary>
    public static bool HasSufficientStorageToCollectRewards(IEnumerable<OvResourceGroup> rewards)
    {
        if (!My.Place.TakesDeliveries) return true;
        if (My.ShipIfAny is not { } ship) return false;
        int gas = 0, minerals = 0, space = 0;
        foreach (OvResourceGroup entry in rewards)
        {
            if (entry.resourceType == CurrencyType.Gas) gas += entry.quantity;
            else if (entry.resourceType == CurrencyType.Mineral) minerals += entry.quantity;
            else if (entry.resourceType == CurrencyType.Item
                && ItemManager.Instance.GetItemDesignByID(entry.resourceId) is { ItemType: ItemType.Equipment } item)
                space += item.ItemSpace * entry.quantity;
        }
        // A store can hold more than it should. That keeps nothing away that goes elsewhere.
        return (minerals == 0 || ship.TotalMinerals + minerals <= ship.MineralCapacity)
            && (gas == 0 || ship.TotalGas + gas <= ship.GasCapacity)
            && (space == 0 || ship.ItemCapacity - ship.TotalItemSpaceUsed >= space);
    }

    private void CollectPrint(RoomMainEntity room, RoomDesign design)
    {
        IReadOnlyList<OvResourceGroup> rewards = AllianceManager.Instance.GetUserFleetCollectionByRoomId(room.Id)?.Rewards ?? [];
        if (design.ManufactureType == ItemType.Ridudiv)
        {
            Lock();
            room.CollectPrintedRidudiv(rewards.FirstOrDefault(entry => entry.resourceType == CurrencyType.Ridudiv)?.quantity ?? 0);
        }
        else if (design.ManufactureType != ItemType.Equipment) return;
        else if (HasSufficientStorageToCollectRewards(rewards))
        {
            Lock();
            Open("PrinterCrateOpened", rewards);
            room.CollectPrintedItems();
        }
        else
        {
            string tooMuch = string.Join(", ", rewards.Where(static entry => !HasSufficientStorageToCollectRewards([entry]))
                .Select(static entry => entry.GetCountedName()));
            AlertController.ShowAlert("Not enough storage".Translate(),
                (tooMuch.Length > 0 ? "Your ship has no place for {0}.".Translate(tooMuch) + " " : "")
                + "Please build or upgrade the required storage rooms to collect.".Translate(), isError: true);
        }
    }
}
