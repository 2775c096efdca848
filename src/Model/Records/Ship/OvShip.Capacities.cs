using Orvane.Model.Designs.Items;
using Orvane.Model.Records.Items;
using Orvane.Model.Records.Progress;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Rules;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Records.Ship;

/// <summary>What fits on the ship: resources, items, ammunition and crew. Rooms count from the day they are built.</summary>
public partial class OvShip
{
    public int MineralCapacity => (ShipDesign?.MineralCapacity ?? 0) + CapacityOfPlaced(RoomType.Storage, ItemType.Mineral);
    public int GasCapacity => (ShipDesign?.GasCapacity ?? 0) + CapacityOfPlaced(RoomType.Storage, ItemType.Gas);

    /// <summary>How much equipment the ship can hold. Research makes each store hold more.</summary>
    public int ItemCapacity
    {
        get
        {
            (int modifier, int increase) = Lookups.Current.Of(this).ListOf<OvResearch>().StorageBonuses();
            int capacity = ShipDesign?.EquipmentCapacity ?? 0;
            foreach (OvRoom room in Rooms)
                if (room.RoomDesign is { RoomType: RoomType.Storage, ManufactureType: ItemType.Equipment } design && room.IsPlaced)
                    capacity += increase + (design.Capacity * modifier / 100);
            return capacity;
        }
    }

    public int TotalItemSpaceUsed => SpaceOf(design => design.ItemType == ItemType.Equipment);
    public int ItemSpaceRemaining => ItemCapacity - TotalItemSpaceUsed;

    /// <summary>A starbase houses its crew in the council.</summary>
    public int CrewCapacity
    {
        get
        {
            bool isOwn = Lookups.Current.Of(this).CurrentUser is { } user && user.Id == UserId && user.UserType != UserType.Mission;
            RoomType quarters = isOwn && ShipDesign?.ShipType == ShipType.Alliance ? RoomType.Council : RoomType.Bedroom;
            return CapacityOfPlaced(quarters);
        }
    }

    public int GetMaxStorageSpaceForAmmo(int itemRank, ItemType itemType) =>
        CapacityOfPlaced(product: itemType, rank: itemRank);

    public int GetMaxStorageSpaceForAmmo(ItemDesign itemDesign) => GetMaxStorageSpaceForAmmo(itemDesign.Rank, itemDesign.ItemType);

    public int GetTotalStorageSpaceUsedForAmmo(ItemDesign itemDesign) =>
        SpaceOf(design => design.ItemType == itemDesign.ItemType && design.Rank == itemDesign.Rank);

    /// <summary>Counts what a room of that level can handle and the player has researched.</summary>
    public int GetTotalStorageUsedForItemType(ItemType itemType, int rank, int level)
    {
        IReadOnlyList<OvResearch> researches = Lookups.Current.Of(this).ListOf<OvResearch>();
        int sum = 0;
        foreach (OvItem item in Items)
            if (item.ShipId == ShipId && item.ItemDesign is { } design && design.ItemType == itemType && design.Rank == rank
                && design.MinRoomLevel <= level && researches.Fulfill(design.RequiredResearchDesignId))
                sum += item.Quantity * design.ItemSpace;
        return sum;
    }

    /// <summary>Whether the items of a reward find room. One without items always does, however full the ship is.</summary>
    public bool CheckRewardSpace(string rewardString)
    {
        OvResourceGroup[] items =
            [.. OvResourceGroup.ParseRewardStrings(rewardString).Where(static entry => entry.resourceType == CurrencyType.Item)];
        return items.Length == 0 || items.Sum(static entry =>
            (long)entry.quantity * (Lookups.Current.Find<ItemDesign>(entry.resourceId)?.ItemSpace ?? 0)) <= ItemSpaceRemaining;
    }

    /// <summary>What the ship's own items of a kind take up.</summary>
    protected int SpaceOf(Func<ItemDesign, bool> counts)
    {
        int sum = 0;
        foreach (OvItem item in Items)
            if (item.ShipId == ShipId && item.ItemDesign is { } design && counts(design)) sum += item.Quantity * design.ItemSpace;
        return sum;
    }

    /// <summary>What the placed rooms of a kind hold together.</summary>
    private int CapacityOfPlaced(RoomType? type = null, ItemType? product = null, int? rank = null)
    {
        int sum = 0;
        foreach (OvRoom room in Rooms)
            if (room.RoomDesign is { } design && (type ?? design.RoomType) == design.RoomType
                && (product ?? design.ManufactureType) == design.ManufactureType && (rank ?? design.ItemRank) == design.ItemRank
                && room.IsPlaced)
                sum += design.Capacity;
        return sum;
    }
}
