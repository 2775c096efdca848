using Orvane.Model.Designs.Items;
using Orvane.Model.Designs.Rooms;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Records.Ship;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Rules.Ships;

/// <summary>What the rooms can make that feed weapons, and how much of it finds a place.</summary>
public static class ManufactureQueue
{
    /// <summary>Better ammunition needs a better room.</summary>
    public static bool CanMake(RoomDesign factory, ItemDesign ammo) =>
        factory.Makes(ammo.ItemType, ammo.Rank) && ammo.MinRoomLevel <= factory.Level;

    /// <summary>How much more the room can take into its queue, in units of storage. Below 0 it has taken too much.</summary>
    public static int FreeSpace(OvMainRoom room, OvMainShip ship) =>
        Math.Min(room.RoomDesign!.ManufactureCapacity - room.ManufactureSpaceUsed,
            ship.GetMaxCapacityByRoomDesign(room.RoomDesign) - StoreUsed(ship, room.RoomDesign));

    /// <summary>What lies in the stores of such rooms, whichever of them can make it, and what they are making.</summary>
    public static int StoreUsed(OvMainShip ship, RoomDesign factory) =>
        ship.GetTotalStorageUsedForItemType(factory.ManufactureType, factory.ItemRank, int.MaxValue)
        + ship.GetTotalItemsQueuedStorageUsedByRoomDesign(factory);

    /// <summary>The room makes so many more, after all that it has to make already.</summary>
    public static void Make(OvMainRoom room, ItemDesign design, int quantity)
    {
        AmmoBill.Add(room, design, quantity);
        if (room.ManufactureString == "") room.ManufactureStartDate = Lookups.Current.CurrentTime;
        List<OvResourceGroup> queue = room.ManufactureItemQueue;
        Add(queue, design.ItemDesignId, quantity);
        room.ManufactureItemQueue = queue;
    }

    /// <summary>Into the entry of its kind, or behind the others.</summary>
    public static void Add(List<OvResourceGroup> entries, int itemDesignId, int quantity)
    {
        if (entries.Find(entry => entry.resourceId == itemDesignId) is { } held) held.quantity += quantity;
        else entries.Add(new(CurrencyType.Item, quantity, itemDesignId));
    }
}
