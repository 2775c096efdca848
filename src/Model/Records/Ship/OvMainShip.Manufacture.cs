using Orvane.Model.Designs.Rooms;
using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Rules.Ships;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Records.Ship;

/// <summary>What the own ship stores, makes and fights with. Only what the player has researched counts as theirs.</summary>
public sealed partial class OvMainShip
{
    /// <summary>Crew who are lent to a fleet now.</summary>
    public List<OvCharacter> DonatedOwnedCrew => [.. Characters.Where(member => member.OwnerShipId == ShipId && !member.DeploymentExpired)];

    /// <summary>Orders that each crew member may have.</summary>
    public int MaximumAICommands => CapacityOf((room, design) => design.RoomType == RoomType.Command && room.IsWorking);

    /// <summary>Rooms that are being built count, too.</summary>
    public int CountPlacedRoomsOfType(RoomType type) =>
        Rooms.Count(room => room.RoomType == type && room.RoomStatus != RoomStatus.Inventory);

    public bool CheckCosmeticItemIsUsed(int itemDesignId) =>
        itemDesignId == SkinItemDesignId || GetTotalNumberOfStickersOfTypeUsed(itemDesignId) > 0;

    public int GetMaxCapacityByRoomDesign(RoomDesign room) => GetMaxStorageSpaceForAmmo(room.ItemRank, room.ManufactureType);
    public int GetTotalItemsQueuedStorageUsedByRoomDesign(RoomDesign room) => QueuedSpace(room.ManufactureType, room.ItemRank);

    public int GetTotalItemsByItemType(ItemType type) =>
        ItemsBelongingToShip.Sum(item =>
            item.ItemDesign is { } design && design.ItemType == type && design.IsResearched ? item.Quantity : 0);

    public int GetTotalManufactureQueueCountForItem(int itemDesignId, int itemRank, RoomType roomType, ItemType itemType) =>
        RoomsThatMake(itemRank, roomType, itemType).Sum(room => room.GetManufactureQueueItemCountById(itemDesignId));

    /// <summary>What it costs to fill up everything that the ship fights with. False when it costs nothing.</summary>
    public bool GetRearmCosts(out Dictionary<AmmoCategory, RearmObject> rearmObjects, out int totalMineralCost,
        out int totalGasCost, out int totalSupplyCost)
    {
        Rearmament bill = new(this);
        rearmObjects = bill.Categories;
        totalMineralCost = bill.MineralCost;
        totalGasCost = bill.GasCost;
        totalSupplyCost = bill.SupplyCost;
        return rearmObjects.Values.Any(category => category.rearmCost > 0);
    }

    public bool IsRearmAvailable() => GetRearmCosts(out _, out _, out _, out _);

    /// <summary>Some store isn't full, or something is worn out.</summary>
    public bool IsFullRearmAvailable() => OvMainRooms.Any(static room =>
            room.RoomDesign is { ManufactureType: ItemType.Capacity } design && room.CapacityUsed < design.Capacity)
        || IsRearmAvailable() || new Rearmament(this).Refill().Count > 0;

    private int QueuedSpace(ItemType itemType, int rank)
    {
        int sum = 0;
        foreach (OvMainRoom room in OvMainRooms.Array)
            if (room.RoomStatus != RoomStatus.Inventory && room.RoomDesign is { } design && design.Makes(itemType, rank))
                sum += room.ManufactureSpaceUsed;
        return sum;
    }

    private IEnumerable<OvMainRoom> RoomsThatMake(int itemRank, RoomType roomType, ItemType itemType) =>
        OvMainRooms.Where(room => room.RoomDesign is { } design && design.RoomType == roomType && design.Makes(itemType, itemRank));
}
