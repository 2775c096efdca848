using Orvane.Model.Designs.Rooms;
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
        Take(player, room, collectDate, Math.Min(amount, PlaceFor(player, room)), amount);
        return new(room);
    }

    /// <summary>"None" takes everything. What a battle has left behind counts as ammunition.</summary>
    [Serves("/RoomService/CollectAllResources")]
    private static Reply CollectAll(Player player, ItemType itemType, DateTime collectDate)
    {
        foreach (OvMainRoom room in player.All<OvMainRoom>())
            if (itemType == ItemType.None || itemType == room.RoomDesign?.ManufactureType)
                Take(player, room, collectDate, PlaceFor(player, room));
        // The game names missiles for all that is shot or flown.
        if (itemType is ItemType.None or ItemType.Missile)
            foreach (OvMainRoom room in player.All<OvMainRoom>()) TakeSalvage(player, room);
        return new();
    }

    [Serves("/RoomService/CollectSalvageItems")]
    private static Reply CollectSalvage(Player player, int roomId)
    {
        TakeSalvage(player, player.Get<OvMainRoom>(roomId));
        return new();
    }

    /// <summary>Takes what a room has made before it goes into the store, as far as it fits.</summary>
    public static void Clear(Player player, OvMainRoom room) => Take(player, room, player.Now, PlaceFor(player, room));

    /// <summary>Takes all that a room has made before it becomes another one, however full the stores are.</summary>
    public static void Empty(Player player, OvMainRoom room) => Take(player, room, player.Now, int.MaxValue);

    /// <param name="told">What the game has taken, where it says so.</param>
    private static void Take(Player player, OvMainRoom room, DateTime date, int place, int? told = null)
    {
        if (room is not { ServerRoomStatus: RoomStatus.Normal, RoomDesign: { } design } || CurrencyOf(design) is not { } currency) return;
        // Nothing is paid with ore at the starbase, and its members fetch their own prints.
        if (player.IsStarbase && currency != CurrencyType.Supply) return;
        int taken = Production.Take(room, date, place);
        // The game may have thought that the stores are emptier. Then it has to learn what is in them, and what has stayed in the room.
        if (taken == 0 && (told is { } amount ? amount == 0 : Production.Waiting(room, date) == 0)) return;
        player.Receive(new(currency, taken), Rest.Comes);
        player.Save(room);
        if (currency == CurrencyType.Mineral) TaskBook.Count(player, ObjectiveType.CollectGeneratedMineralCount, taken);
        if (currency == CurrencyType.Gas) TaskBook.Count(player, ObjectiveType.CollectGeneratedGasCount, taken);
    }

    private static int PlaceFor(Player player, OvMainRoom room) =>
        StoreRooms.PlaceFor(player.Ship, room.RoomDesign?.ManufactureType ?? ItemType.None);

    private static void TakeSalvage(Player player, OvMainRoom room)
    {
        if (room.SalvageString == "") return;
        List<OvResourceGroup> taken = SalvageCrate.Take(room, player.Ship);
        // Here, too, the game has to learn what is in stores that it took for emptier.
        player.ReceiveAll(taken.Concat(room.SalvageItems.Select(static left => new OvResourceGroup(left) { quantity = 0 })), Rest.Comes);
        player.Save(room);
    }

    private static CurrencyType? CurrencyOf(RoomDesign design) => design.ManufactureType switch
    {
        _ when design.RoomType == RoomType.Supply => CurrencyType.Supply,
        ItemType.Mineral => CurrencyType.Mineral,
        ItemType.Gas => CurrencyType.Gas,
        ItemType.Ridudiv => CurrencyType.Ridudiv,
        _ => null,
    };
}
