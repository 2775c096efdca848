using Orvane.Model.Designs.Items;
using Orvane.Model.Records.Items;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Records.Ship;

/// <summary>Questions about what the ship holds, and changes of its stacks.</summary>
public partial class OvShip
{
    /// <summary>Leaves out what others keep here.</summary>
    public virtual List<OvItem> ItemsBelongingToShip => [.. Items.Where(item => item.ShipId == ShipId)];

    public OvItem? MineralOvItem => StackOf(ItemType.Mineral);
    public OvItem? GasOvItem => StackOf(ItemType.Gas);

    /// <summary>A ship without a stack of it has none, and can't be given any.</summary>
    public int TotalMinerals
    {
        get => MineralOvItem?.Quantity ?? 0;
        set => MineralOvItem?.Quantity = value;
    }

    public int TotalGas
    {
        get => GasOvItem?.Quantity ?? 0;
        set => GasOvItem?.Quantity = value;
    }
    public virtual OvItem? GetItemByItemDesignId(int itemDesignId) => ItemsBelongingToShip.Find(item => item.ItemDesignId == itemDesignId);

    /// <summary>Finds an item, also one that somebody else keeps here.</summary>
    public virtual OvItem? GetItemByItemId(int itemId) => Array.Find(Items, item => item.ItemId == itemId);
    public OvItem? GetCraftItemByCraftDesignId(int craftDesignId) =>
        ItemsBelongingToShip.Find(item => item.ItemDesign?.CraftDesignId == craftDesignId);

    public virtual int GetItemCountByItemDesignId(int itemDesignId) => CountItems(design => design.ItemDesignId == itemDesignId);
    public virtual int GetItemCountByRootItemDesignId(int rootItemDesignId) =>
        CountItems(design => design.RootItemDesignId == rootItemDesignId);

    public List<OvItem> GetAllItemsByItemDesignId(int itemDesignId) =>
        ItemsBelongingToShip.FindAll(item => item.ItemDesignId == itemDesignId);
    public List<OvItem> GetAllItemsByType(ItemType type) => ItemsBelongingToShip.FindAll(item => item.ItemDesign?.ItemType == type);
    public List<OvItem> GetAllItemsBySubType(ItemSubType type) =>
        ItemsBelongingToShip.FindAll(item => item.ItemDesign?.ItemSubType == type);
    public List<OvItem> GetAllExistingItemsBySubType(ItemSubType type) => GetAllItemsBySubType(type).FindAll(item => item.Quantity > 0);
    public List<OvItem> GetAllAvailableItemsBySubType(ItemSubType type) =>
        GetAllItemsBySubType(type).FindAll(item => item.QuantityAvailable > 0);

    /// <summary>The items in the order of their lines.</summary>
    public List<OvItem> GetItemsByTypeAndRank(ItemType type, int rank, bool getAvailableOnly) =>
    [
        .. ItemsBelongingToShip
            .Where(item =>
                item.ItemDesign is { } design && design.ItemType == type && design.Rank == rank && (!getAvailableOnly || item.Quantity > 0))
            .OrderBy(item => item.ItemDesign!.RootItemDesignId),
    ];

    public int GetTotalNumberOfItemsOfTypeEquippedOnCharacters(OvItem item) =>
        Characters.Sum(member => member.EquippedItems.Count(worn => worn.ItemId == item.ItemId));

    public int GetTotalNumberOfItemsOfTypeEquippedOnRooms(OvItem item) =>
        Rooms.Sum(room => room.ModuleItems.Count(module => module.ItemId == item.ItemId));

    public int GetTotalNumberOfStickersOfTypeUsed(int itemDesignId) => UsedStickers.Count(sticker => sticker.itemDesignId == itemDesignId);

    /// <summary>An outline of a ship holds nothing, and can take nothing aboard.</summary>
    public virtual OvItem? AddItemToShip(OvItem item)
    {
        Lookups.Current.Warn("Trying to get base Ship class to add an item! Not supported!");
        return null;
    }

    private int CountItems(Func<ItemDesign, bool> counts) =>
        ItemsBelongingToShip.Sum(item => item.ItemDesign is { } design && counts(design) ? item.Quantity : 0);

    private OvItem? StackOf(ItemType type)
    {
        foreach (OvItem item in Items)
            if (item.ShipId == ShipId && item.ItemDesign?.ItemType == type) return item;
        return null;
    }
}
