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

    /// <summary>The rooms that share a store, what of their shopping list is missing, and the place left beside that.</summary>
    private readonly List<(OvMainRoom[] Rooms, List<(ItemDesign Design, int Quantity)> Missing, int Free)> stores = [];

    public Rearmament(OvMainShip ship)
    {
        this.ship = ship;
        foreach (ItemType type in ammunition)
            Categories[AmmoCategories.Of(type)].currentAvailableItems = ship.GetTotalItemsByItemType(type);
        foreach (OvMainRoom room in ship.OvMainRooms)
        {
            if (room.rearming || room.RoomStatus != RoomStatus.Normal || room.RoomDesign is not { } design) continue;
            if (!design.IsAmmoRoom && design.RefillCost.Length > 0) CountCharges(room, design);
            foreach (OvItem module in room.ModuleItems) CountModule(module);
        }
        IEnumerable<OvMainRoom> makers = ship.OvMainRooms.Where(static room => room is { IsPlaced: true, RoomDesign.IsAmmoRoom: true });
        foreach (IGrouping<(ItemType Type, int), OvMainRoom> store in
            makers.GroupBy(static room => (room.RoomDesign!.ManufactureType, room.RoomDesign.ItemRank)))
            CountAmmunition([.. store], Categories[AmmoCategories.Of(store.Key.Type)]);
    }

    public Dictionary<AmmoCategory, RearmObject> Categories { get; } =
        new AmmoCategory[] { AmmoCategory.Ammo, AmmoCategory.Android, AmmoCategory.Craft, AmmoCategory.Charge, AmmoCategory.Module }
            .ToDictionary(category => category, category => new RearmObject(category));

    /// <summary>What each room is to make for that price.</summary>
    public List<(OvMainRoom Room, ItemDesign Design, int Quantity)> Orders { get; } = [];

    public int MineralCost { get; private set; }
    public int GasCost { get; private set; }

    /// <summary>Takes the place of both others at the fleet's starbase.</summary>
    public int SupplyCost { get; private set; }

    /// <summary>
    /// What fills all stores to the brim at once: what is missing and what rooms are still making, and for the place that is left more
    /// of what there is most of.
    /// </summary>
    public Dictionary<ItemDesign, int> Refill()
    {
        Dictionary<ItemDesign, int> goods = [];
        foreach ((OvMainRoom[] rooms, List<(ItemDesign Design, int Quantity)> missing, int free) in stores)
        {
            foreach ((ItemDesign design, int quantity) in missing) Add(design, quantity);
            foreach (OvResourceGroup entry in rooms.SelectMany(static room => room.ManufactureItemQueue))
                if (Lookups.Current.Find<ItemDesign>(entry.resourceId) is { } design) Add(design, entry.quantity);
            if (rooms[0].ValidManufactureItems.Select(static item => item.ItemDesign!)
                .Where(design => design.ItemSpace > 0 && Array.Exists(rooms, room => ManufactureQueue.CanMake(room.RoomDesign!, design)))
                .MaxBy(design => ship.GetItemCountByItemDesignId(design.ItemDesignId) + goods.GetValueOrDefault(design)) is { } usual)
                Add(usual, free / usual.ItemSpace);
        }
        return goods;

        void Add(ItemDesign design, int quantity)
        {
            if (quantity > 0) goods[design] = goods.GetValueOrDefault(design) + quantity;
        }
    }

    private void CountAmmunition(OvMainRoom[] rooms, RearmObject category)
    {
        // All of them wait for the same answer.
        if (Array.Exists(rooms, static room => room.rearming)) return;
        RoomDesign kind = rooms[0].RoomDesign!;
        int free = ship.GetMaxCapacityByRoomDesign(kind) - ManufactureQueue.StoreUsed(ship, kind);
        List<(ItemDesign Design, int Quantity)> missing = [];
        (ItemDesign Design, int Quantity)[] list = [.. new ShoppingList(ship, rooms[0]).Lines];
        category.currentAvailableItems += rooms.SelectMany(static room => room.ManufactureItemQueue).Sum(static entry => entry.quantity);
        if (list.Length == 0 && free > 0 && Array.Find(rooms, static room => room.RoomStatus == RoomStatus.Normal) is { } open)
        {
            category.Unlisted = open;
            category.maximumAvailableItems += ship.GetMaxCapacityByRoomDesign(kind);
        }
        foreach ((ItemDesign design, int wanted) in list)
        {
            int queued = rooms.Sum(room => room.GetManufactureQueueItemCountById(design.ItemDesignId));
            int lacking = Math.Max(0, wanted - queued - ship.GetItemCountByItemDesignId(design.ItemDesignId));
            int fitting = Math.Clamp(free / design.ItemSpace, 0, lacking);
            category.maximumAvailableItems += wanted - lacking + fitting;
            free -= fitting * design.ItemSpace;
            if (fitting > 0) missing.Add((design, fitting));
        }
        stores.Add((rooms, missing, free));
        // What only the best rooms can make is shared out first, and the simplest rooms take what they can.
        foreach ((ItemDesign design, int quantity) in missing.OrderByDescending(static entry => entry.Design.MinRoomLevel))
            ShareOut(rooms, design, quantity, category);
    }

    private void ShareOut(OvMainRoom[] rooms, ItemDesign design, int quantity, RearmObject category)
    {
        if (design.ManufactureCost is not [var cost, ..]) return;
        foreach (OvMainRoom room in rooms.OrderBy(static room => room.RoomDesign!.Level))
        {
            if (room.RoomStatus != RoomStatus.Normal || !ManufactureQueue.CanMake(room.RoomDesign!, design)) continue;
            int free = room.RoomDesign!.ManufactureCapacity - room.ManufactureSpaceUsed
                - Orders.Where(batch => batch.Room == room).Sum(static batch => batch.Quantity * batch.Design.ItemSpace);
            int share = Math.Min(quantity, free / design.ItemSpace);
            if (share < 1) continue;
            Orders.Add((room, design, share));
            Charge(category, cost.resourceType, share * cost.quantity);
            quantity -= share;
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

    private void Charge(RearmObject category, CurrencyType currency, int cost)
    {
        category.rearmCost += cost;
        if (Lookups.Current.IsAtStarbase) SupplyCost += cost;
        else if (currency == CurrencyType.Mineral) MineralCost += cost;
        else if (currency == CurrencyType.Gas) GasCost += cost;
    }
}
