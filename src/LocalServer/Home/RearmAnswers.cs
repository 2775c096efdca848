using Orvane.Model.Designs.Items;
using Orvane.Model.Records.Items;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules.Ships;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>Fills up at once what the whole ship fights with.</summary>
internal static class RearmAnswers
{
    [Serves("/RoomService/RebuildAmmo3", Checksum = "ammoCategory clientDateTime accessToken key")]
    [Serves("/WebApi/RoomService/RebuildAmmo3", League = true, Checksum = "ammoCategory clientDateTime accessToken key")]
    private static Reply Rebuild(Player player, AmmoCategory ammoCategory)
    {
        OvMainShip ship = player.Ship;
        Rearmament bill = new(ship);
        foreach (RearmObject category in bill.Categories.Values)
            if (ammoCategory.Includes(category.rearmType) && category.rearmCost > 0)
                player.Pay(new(category.GetCurrencyType(), category.rearmCost));

        if (ammoCategory.Includes(AmmoCategory.Charge)) Load(player, ship);
        if (ammoCategory.Includes(AmmoCategory.Module)) Mend(player, ship);
        foreach ((OvMainRoom room, ItemDesign item, int quantity) in bill.Orders)
        {
            if (ammoCategory.Includes(AmmoCategories.Of(item.ItemType))) ManufactureQueue.Make(room, item, quantity);
        }
        foreach (OvMainRoom room in ship.OvMainRooms) player.Save(room);
        player.All<OvMainItem>().ForEach(item => player.Save(item));
        return new();
    }

    /// <summary>Everything is full at once, for nothing.</summary>
    public static Reply FillUp(Player player)
    {
        OvMainShip ship = player.Ship;
        Dictionary<ItemDesign, int> goods = new Rearmament(ship).Refill();
        TaskBook.Count(player, ObjectiveType.CraftItemCount, AmmunitionAnswers.CountQueued(player));
        Load(player, ship);
        Mend(player, ship);
        foreach (OvMainRoom room in ship.OvMainRooms)
        {
            if (room is { IsPlaced: true, RoomDesign.IsAmmoRoom: true }) room.ManufactureString = "";
            if (room.RoomDesign is { ManufactureType: ItemType.Capacity } design) room.CapacityUsed = design.Capacity;
            player.Save(room);
        }
        foreach ((ItemDesign design, int quantity) in goods)
            player.Receive(new(CurrencyType.Item, quantity, design.ItemDesignId), Rest.Comes);
        player.All<OvMainItem>().ForEach(item => player.Save(item));
        return new Reply(player.All<OvMainRoom>())
            .With(player.All<OvMainItem>()
                .Where(item => item.ItemDesign is { ItemType: not ItemType.Equipment } or { ItemSubType: ItemSubType.Module }));
    }

    private static void Load(Player player, OvMainShip ship)
    {
        foreach (OvMainRoom room in ship.OvMainRooms)
            if (room is { RoomStatus: RoomStatus.Normal, RoomDesign.RefillCost.Length: > 0 }) AmmunitionAnswers.Load(player, room);
    }

    /// <summary>Spent modules lie in a stack of their own.</summary>
    private static void Mend(Player player, OvMainShip ship)
    {
        foreach (OvMainRoom room in ship.OvMainRooms)
        {
            if (room.RoomStatus != RoomStatus.Normal) continue;
            room.ModuleItemIds = [.. room.ModuleItemIds.Select(id =>
            {
                if (player.Find<OvMainItem>(id) is not { ItemDesign: { IsDestroyed: true, ParentDesign: { } whole } } spent) return id;
                spent.Quantity--;
                OvMainItem mended = player.StackOf(whole.ItemDesignId);
                mended.Quantity++;
                return player.Save(mended).ItemId;
            })];
        }
    }
}
