using Orvane.Model.Designs.Items;
using Orvane.Model.Designs.Rooms;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Records.Ship;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Rules.Ships;

/// <summary>
/// How many of something a room shall always have ready follows what the player makes and throws away. All methods are told before the
/// queue or the stack has changed.
/// </summary>
public static class ManufactureQueue
{
    /// <summary>Better ammunition needs a better room.</summary>
    public static bool CanMake(RoomDesign factory, ItemDesign ammo) =>
        ammo.ItemType == factory.ManufactureType && ammo.Rank == factory.ItemRank && ammo.MinRoomLevel <= factory.Level;

    /// <summary>How much more the room can take into its queue, in units of storage. Below 0 it has taken too much.</summary>
    public static int FreeSpace(OvMainRoom room, OvMainShip ship) =>
        Math.Min(room.RoomDesign!.ManufactureCapacity - room.ManufactureSpaceUsed,
            ship.GetMaxCapacityByRoomDesign(room.RoomDesign) - StoreUsed(ship, room.RoomDesign));

    /// <summary>What lies in the stores of such rooms, and what they are making.</summary>
    public static int StoreUsed(OvMainShip ship, RoomDesign factory) =>
        ship.GetTotalItemStorageUsedByRoomDesign(factory) + ship.GetTotalItemsQueuedStorageUsedByRoomDesign(factory);

    /// <summary>
    /// Who makes more than they have asked for so far wants more from now on, as far as the room can take it. True when the room had been
    /// asked for too much, and something else had to go.
    /// </summary>
    public static bool RaiseTarget(OvMainRoom room, OvMainShip ship, ItemDesign design, int quantity)
    {
        List<OvResourceGroup> targets = room.TargetManufactureItemQueue;
        int free = room.RoomDesign!.ManufactureCapacity - room.GetTotalTargetManufactureQueueSpaceUsed();
        int more =
            Math.Min(quantity, Held(room, ship, design) + quantity - room.GetTargetManufactureQueueItemCountById(design.ItemDesignId));
        more = Math.Min(more, design.ItemSpace > 0 ? free / design.ItemSpace : 0);
        if (more > 0) Add(targets, design.ItemDesignId, more);
        bool isCut = false;
        if (free < 0)
        {
            free += Cut(targets.Find(target => target.resourceId == design.ItemDesignId), -free);
            if (free < 0) isCut = Cut(targets.Find(target => target.resourceId != design.ItemDesignId), -free) > 0;
        }
        room.TargetManufactureItemQueue = targets;
        return isCut;
    }

    /// <summary>One that is called off isn't wanted any more, unless the ship has more than it shall anyway.</summary>
    public static void CallOff(OvMainRoom room, OvMainShip ship, ItemDesign design)
    {
        List<OvResourceGroup> targets = room.TargetManufactureItemQueue;
        if (targets.Find(target => target.resourceId == design.ItemDesignId) is not { } wanted
            || wanted.quantity < Held(room, ship, design)) return;
        wanted.quantity--;
        room.TargetManufactureItemQueue = targets;
    }

    /// <summary>Takes what is thrown away off the targets, so that it isn't made anew.</summary>
    public static void Discard(OvMainRoom room, OvMainShip ship, ItemDesign design, int quantity)
    {
        List<OvResourceGroup> targets = room.TargetManufactureItemQueue;
        if (targets.Find(target => target.resourceId == design.ItemDesignId) is not { } wanted) return;
        wanted.quantity = Math.Min(wanted.quantity, Math.Max(0, Math.Max(wanted.quantity, Held(room, ship, design)) - quantity));
        room.TargetManufactureItemQueue = targets;
    }

    /// <summary>
    /// How many more of each the room has to make, or how many fewer, until
    /// the ship has what it shall. The space is what is left for them.
    /// </summary>
    public static List<(ItemDesign Design, int Change)> Rearm(OvMainRoom room, OvMainShip ship, int free)
    {
        List<(ItemDesign, int)> changes = [];
        foreach (OvResourceGroup target in room.TargetManufactureItemQueue)
        {
            if (free < 1) break;
            if (Lookups.Current.Find<ItemDesign>(target.resourceId) is not { ItemSpace: > 0 } design) continue;
            int missing = target.quantity - ship.GetItemCountByItemDesignId(design.ItemDesignId);
            int queued = room.GetManufactureQueueItemCountById(design.ItemDesignId);
            if (missing < 1 || missing == queued) continue;
            int change = Math.Min(missing - queued, free / design.ItemSpace);
            if (change == 0) continue;
            changes.Add((design, change));
            free -= change * design.ItemSpace;
        }
        return changes;
    }

    /// <summary>Into the entry of its kind, or behind the others.</summary>
    public static void Add(List<OvResourceGroup> entries, int itemDesignId, int quantity)
    {
        if (entries.Find(entry => entry.resourceId == itemDesignId) is { } held) held.quantity += quantity;
        else entries.Add(new(CurrencyType.Item, quantity) { resourceId = itemDesignId });
    }

    /// <summary>Aboard, and under way in all rooms of this kind.</summary>
    private static int Held(OvMainRoom room, OvMainShip ship, ItemDesign design) => ship.GetItemCountByItemDesignId(design.ItemDesignId)
        + ship.GetTotalManufactureQueueCountForItem(design.ItemDesignId, room.RoomDesign!.ItemRank, room.RoomDesign.RoomType,
            room.RoomDesign.ManufactureType);

    /// <summary>Takes so many units of storage out of an entry, as far as it goes, and tells how many that were.</summary>
    private static int Cut(OvResourceGroup? entry, int units)
    {
        if (entry == null || Lookups.Current.Find<ItemDesign>(entry.resourceId) is not { ItemSpace: > 0 and var space }) return 0;
        int quantity = Math.Min(entry.quantity, (units + space - 1) / space);
        entry.quantity -= quantity;
        return quantity * space;
    }
}
