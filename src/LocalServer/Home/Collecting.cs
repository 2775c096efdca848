using Orvane.Model.Designs.Items;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Items;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules.Ships;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>
/// Takes what rooms have made. The game has put it into its stores already and only reports it, so the sum is counted anew here.
/// </summary>
internal static class Collecting
{
    [Serves("/RoomService/CollectResources3", Checksum = "collectDate roomId amount key")]
    private static Reply Collect(Player player, int roomId, int amount, DateTime collectDate)
    {
        OvMainRoom room = player.Get<OvMainRoom>(roomId);
        // The game looks every half second, so it may have taken less than there is by now, but never more.
        Take(player, room, collectDate, Math.Max(0, amount));
        return new(room);
    }

    /// <summary>"None" takes everything. What a battle has left behind counts as ammunition.</summary>
    [Serves("/RoomService/CollectAllResources")]
    private static Reply CollectAll(Player player, ItemType itemType, DateTime collectDate)
    {
        foreach (OvMainRoom room in player.All<OvMainRoom>())
        {
            if (room.RoomDesign is not { } design) continue;
            // The game names missiles for all that is shot or flown.
            if (design.IsAmmoRoom && itemType is ItemType.None or ItemType.Missile) TakeAmmunition(player, room.RoomId);
            else if (itemType == ItemType.None || itemType == design.ManufactureType) Take(player, room, collectDate);
        }
        if (itemType is ItemType.None or ItemType.Missile)
            foreach (OvMainRoom room in player.All<OvMainRoom>()) TakeSalvage(player, room);
        return new Reply(player.Get<OvUser>()).With(player.All<OvMainItem>());
    }

    [Serves("/RoomService/CollectSalvageItems")]
    private static Reply CollectSalvage(Player player, int roomId)
    {
        TakeSalvage(player, player.Get<OvMainRoom>(roomId));
        return new();
    }

    /// <summary>The room begins anew, also when the stores are full.</summary>
    public static void Take(Player player, OvMainRoom room, DateTime date, int most = int.MaxValue)
    {
        if (room is not { ServerRoomStatus: RoomStatus.Normal, RoomDesign: { } design }
            || CurrencyOf(design.ManufactureType) is not { } currency) return;
        int made = Production.Waiting(room, date);
        if (made == 0) return;
        player.Receive(new(currency, Math.Min(made, most)));
        room.ManufactureStartDate = date;
        player.Save(room);
        if (currency == CurrencyType.Mineral) TaskBook.Count(player, ObjectiveType.CollectGeneratedMineralCount, Math.Min(made, most));
        if (currency == CurrencyType.Gas) TaskBook.Count(player, ObjectiveType.CollectGeneratedGasCount, Math.Min(made, most));
    }

    private static void TakeAmmunition(Player player, int roomId)
    {
        OvMainShip ship = player.Ship;
        OvMainRoom room = ship.OvMainRooms.First(room => room.RoomId == roomId);
        HashSet<int> queued = [.. room.ManufactureItemQueue.Select(entry => entry.resourceId)];
        if (queued.Count == 0) return;
        room.UpdateManufactureQueue();
        player.Save(room);
        foreach (OvMainItem item in ship.OvMainItems.Where(item => queued.Contains(item.ItemDesignId)).ToList()) player.Save(item);
    }

    /// <summary>What finds no place is lost.</summary>
    private static void TakeSalvage(Player player, OvMainRoom room)
    {
        if (room.SalvageString == "") return;
        foreach (OvResourceGroup entry in room.SalvageItems)
        {
            ItemDesign design = player.World.Get<ItemDesign>(entry.resourceId);
            int lost = StoreRooms.Lost(player.Ship.GetTotalStorageSpaceUsedForAmmo(design), player.Ship.GetMaxStorageSpaceForAmmo(design),
                entry.quantity, design.ItemSpace);
            player.Receive(new(entry) { quantity = entry.quantity - lost });
        }
        room.SalvageString = "";
        player.Save(room);
    }

    private static CurrencyType? CurrencyOf(ItemType product) => product switch
    {
        ItemType.Mineral => CurrencyType.Mineral,
        ItemType.Gas => CurrencyType.Gas,
        ItemType.Ridudiv => CurrencyType.Ridudiv,
        _ => null,
    };
}
