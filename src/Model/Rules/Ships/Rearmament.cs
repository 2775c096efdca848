using Orvane.Model.Designs.Items;
using Orvane.Model.Designs.Rooms;
using Orvane.Model.Records.Items;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Records.Ship;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Rules.Ships;

/// <summary>What a ship lacks of all that it fights with, and what it costs to fill it up.</summary>
public sealed class Rearmament
{
    private static readonly ItemType[] ammunition = [ItemType.Missile, ItemType.Android, ItemType.Craft];

    private readonly OvMainShip ship;
    private readonly Dictionary<(ItemType Type, int Rank), int> freeSpace = [];

    /// <summary>How many of each item design are still to be made; below 0 when more are under way than are wanted.</summary>
    private readonly Dictionary<int, int> wanted = [];

    public Rearmament(OvMainShip ship)
    {
        this.ship = ship;
        foreach (ItemType type in ammunition)
            Categories[AmmoCategories.Of(type)].currentAvailableItems = ship.GetTotalItemsByItemType(type);
        foreach (OvMainRoom room in ship.OvMainRooms)
        {
            if (room.rearming || room.RoomStatus != RoomStatus.Normal || room.RoomDesign is not { } design) continue;
            if (design.IsAmmoRoom) CountAmmunition(room, design, Categories[AmmoCategories.Of(design.ManufactureType)]);
            else if (design.RefillCost.Length > 0) CountCharges(room, design);
            foreach (OvItem module in room.ModuleItems) CountModule(module);
        }
        foreach (ItemType type in ammunition) Price(type, Categories[AmmoCategories.Of(type)]);
    }

    public Dictionary<AmmoCategory, RearmObject> Categories { get; } =
        new AmmoCategory[] { AmmoCategory.Ammo, AmmoCategory.Android, AmmoCategory.Craft, AmmoCategory.Charge, AmmoCategory.Module }
            .ToDictionary(category => category, category => new RearmObject(category));

    /// <summary>How many of each item design are made for that price.</summary>
    public Dictionary<int, int> Orders { get; } = [];

    public int MineralCost { get; private set; }
    public int GasCost { get; private set; }

    /// <summary>Takes the place of both others at the fleet's starbase.</summary>
    public int SupplyCost { get; private set; }

    private void CountAmmunition(OvMainRoom room, RoomDesign design, RearmObject category)
    {
        freeSpace[(design.ManufactureType, design.ItemRank)] = freeSpace.GetValueOrDefault((design.ManufactureType, design.ItemRank))
            + design.Capacity;
        foreach ((ItemDesign item, int quantity) in Known(room.ManufactureItemQueue))
        {
            UseSpace(item, quantity);
            Want(item, -quantity);
            category.currentAvailableItems += quantity;
        }
        foreach ((ItemDesign item, int quantity) in Known(room.TargetManufactureItemQueue))
        {
            int fitting = item.ItemSpace <= 0
                ? 0 : Math.Clamp(freeSpace.GetValueOrDefault((item.ItemType, item.Rank)) / item.ItemSpace, 0, Math.Max(0, quantity));
            UseSpace(item, fitting);
            Want(item, fitting);
            category.maximumAvailableItems += fitting;
        }
    }

    private void CountCharges(OvMainRoom room, RoomDesign design)
    {
        if (room.CapacityUsed >= design.Capacity) return;
        RearmObject charges = Categories[AmmoCategory.Charge];
        charges.maximumAvailableItems += design.Capacity;
        charges.currentAvailableItems += room.CapacityUsed;
        Charge(charges, CurrencyType.Gas, design.RefillCost[0].quantity * (design.Capacity - room.CapacityUsed));
    }

    private void CountModule(OvItem module)
    {
        RearmObject modules = Categories[AmmoCategory.Module];
        modules.maximumAvailableItems++;
        if (module.ItemDesign is not { IsDestroyed: true } design) modules.currentAvailableItems++;
        else if (design.ManufactureCost is [var cost, ..]) Charge(modules, cost.resourceType, cost.quantity);
    }

    private void Price(ItemType type, RearmObject category)
    {
        ItemDesign[] designs = [.. wanted.Keys.Select(id => Lookups.Current.Find<ItemDesign>(id)).OfType<ItemDesign>()
            .Where(design => design.ItemType == type)];
        foreach (ItemDesign design in designs)
            wanted[design.ItemDesignId] = Math.Max(0, wanted[design.ItemDesignId] - ship.GetItemCountByItemDesignId(design.ItemDesignId));

        foreach (IGrouping<int, ItemDesign> rank in designs.Where(design => design.ItemSpace > 0).GroupBy(design => design.Rank))
        {
            int capacity = ship.GetMaxStorageSpaceForAmmo(rank.First());
            int used = ship.GetTotalStorageSpaceUsedForAmmo(rank.First());
            int free = capacity - used;
            foreach (ItemDesign design in rank)
            {
                used += wanted[design.ItemDesignId] * design.ItemSpace;
                int tooMany = (Math.Max(0, used - capacity) + design.ItemSpace - 1) / design.ItemSpace;
                wanted[design.ItemDesignId] -= tooMany;
                category.maximumAvailableItems -= tooMany;
                used = Math.Min(used, capacity);

                int quantity = Math.Max(0, wanted[design.ItemDesignId]);
                if (quantity < 1 || design.ManufactureCost is not [var cost, ..] || quantity * design.ItemSpace > free
                    || !ship.AmmoHasManufactureSpace(design)) continue;
                Charge(category, cost.resourceType, quantity * cost.quantity);
                Orders[design.ItemDesignId] = quantity;
            }
        }
    }

    private void Charge(RearmObject category, CurrencyType currency, int cost)
    {
        category.rearmCost += cost;
        if (Lookups.Current.IsAtStarbase) SupplyCost += cost;
        else if (currency == CurrencyType.Mineral) MineralCost += cost;
        else if (currency == CurrencyType.Gas) GasCost += cost;
    }

    private void UseSpace(ItemDesign item, int quantity) =>
        freeSpace[(item.ItemType, item.Rank)] = freeSpace.GetValueOrDefault((item.ItemType, item.Rank)) - (quantity * item.ItemSpace);

    private void Want(ItemDesign item, int quantity) => wanted[item.ItemDesignId] = wanted.GetValueOrDefault(item.ItemDesignId) + quantity;

    private static IEnumerable<(ItemDesign Item, int Quantity)> Known(IEnumerable<OvResourceGroup> entries)
    {
        foreach (OvResourceGroup entry in entries)
            if (Lookups.Current.Find<ItemDesign>(entry.resourceId) is { } item) yield return (item, entry.quantity);
    }
}
