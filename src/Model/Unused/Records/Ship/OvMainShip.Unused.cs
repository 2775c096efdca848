using Orvane.Model.Designs.Items;
using Orvane.Model.Designs.Rooms;
using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Items;
using Orvane.Model.Rules.Ships;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Records.Ship;

public sealed partial class OvMainShip
{
    public int GetTotalItemsQueuedStorageUsedByItemDesign(ItemDesign item) => QueuedSpace(item.ItemType, item.Rank);

    public int GetTotalItemsStorageUsedByItemDesign(ItemDesign item) =>
        SpaceOf(design => design.ItemType == item.ItemType && design.Rank == item.Rank && design.IsResearched);

    public int GetTotalItemStorageUsedByRoomDesign(RoomDesign room) =>
        GetTotalStorageUsedForItemType(room.ManufactureType, room.ItemRank, room.Level);

    public int ManufactureSpaceUsed(int rank, ItemType itemType) =>
        OvMainRooms.Sum(room =>
            room.IsPlaced && room.RoomDesign is { } design && design.Makes(itemType, rank) ? room.ManufactureSpaceUsed : 0);

    /// <summary>True when some room can take one more of the item into its queue.</summary>
    public bool AmmoHasManufactureSpace(ItemDesign item) => OvMainRooms.Any(room => room.IsPlaced && room.RoomDesign is { } design
        && design.Makes(item.ItemType, item.Rank) && design.ManufactureCapacity - room.ManufactureSpaceUsed >= item.ItemSpace);

    public int GetTotalTargetManufactureSpaceUsedForRankAndType(int itemRank, RoomType roomType, ItemType itemType) =>
        RoomsThatMake(itemRank, roomType, itemType).Sum(room => room.GetTotalTargetManufactureQueueSpaceUsed());

    public void MapUpdateDateFrom(OvShip ship) => UpdateDate = ship.UpdateDate;

    /// <summary>Takes over which modules the rooms have now. Those that were made for them are aboard already.</summary>
    public void TakeModules(IEnumerable<OvMainRoom> told)
    {
        foreach (OvMainRoom changed in told)
        {
            if (GetRoomByRoomId(changed.RoomId) is not { } room) continue;
            room.ModuleItemIdsString = changed.ModuleItemIdsString;
            room.InitializeModules(this);
        }
    }

    /// <summary>Adds an item that comes on top of what the ship has.</summary>
    public OvItem AddRewardedItemToShip(OvItem item)
    {
        if (GetItemByItemId(item.ItemId) is not { } held) return Add(item);
        held.MapAddFrom(item);
        return held;
    }

    /// <summary>Merges what a server's answer says about a part of the ship: what it doesn't mention stays.</summary>
    public void AddDataFromShip(OvMainShip ship)
    {
        foreach (OvMainRoom room in ship.OvMainRooms) PutIn(OvMainRooms, room, held => held.RoomId == room.RoomId);
        foreach (OvMainCharacter member in ship.OvMainCharacters)
            PutIn(OvMainCharacters, member, held => held.CharacterId == member.CharacterId);
        foreach (OvMainItem item in ship.OvMainItems) AddItemToShip(item);
        MapOwnData(ship);
    }

    private static void PutIn<T>(ShipCollection<T> records, T record, Func<T, bool> isSame)
    {
        bool isNew = true;
        for (int i = 0; i < records.Count; i++)
        {
            if (!isSame(records[i])) continue;
            records[i] = record;
            isNew = false;
        }
        if (isNew) records.Add(record);
    }
}
