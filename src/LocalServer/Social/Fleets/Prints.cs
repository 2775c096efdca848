using Orvane.Model.Records.Account;
using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Ship;
using Orvane.Model.Records.Social;
using Orvane.Model.Rules.Fleets;
using Orvane.Model.Rules.Ships;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>The printers of a fleet's starbase make something for each of its members, about once a day.</summary>
internal static class Prints
{
    private const int ShareOfStores = 50;

    [Serves("/AllianceService/InteractWithStarbaseRoom", Checksum = "clientDateTime key")]
    private static Reply TakePrint(Player player, int roomId)
    {
        OvMainRoom printer = PrintersOf(player).Find(room => room.RoomId == roomId) ?? throw new Refusal(World.Missing);
        UserFleetCollection print = Of(player, printer);
        if (!Production.HasPrinted(printer, print, player.Now)) throw new Refusal("It is still being printed.");
        List<OvObject> received = player.ReceiveAll(print.Rewards, Rest.Comes);
        print.StartDate = print.CollectionDate = player.Now;
        print.ReadyDate = Production.PrintDate(printer, print);
        player.Save(print);
        return new Reply(received).With([print]).With([player.Get<OvUser>()]);
    }

    public static IEnumerable<UserFleetCollection> Of(Player player) => PrintersOf(player).Select(printer => Of(player, printer));

    /// <summary>Printers never stand still.</summary>
    /// <param name="areOld">They were there long before anybody looked, so nobody waits for their first print.</param>
    public static OvMainShip KeepRunning(Player starbase, bool areOld = false)
    {
        IEnumerable<OvMainRoom> idle = starbase.All<OvMainRoom>()
            .Where(static room => room is { RoomType: RoomType.Printer, CapacityUsed: < 1 });
        foreach (OvMainRoom printer in idle)
        {
            printer.CapacityUsed = 1;
            if (areOld) printer.ManufactureStartDate = default;
            starbase.Save(printer);
        }
        return starbase.Ship;
    }

    /// <summary>New members wait for their first one as long as all others.</summary>
    private static UserFleetCollection Of(Player player, OvMainRoom printer)
    {
        UserFleetCollection print = player.All<UserFleetCollection>().Find(print => print.RoomId == printer.RoomId)?.Copy()
            ?? new() { UserId = player.Id, RoomId = printer.RoomId, StartDate = player.Get<OvUser>().AllianceJoinDate };
        int level = printer.RoomDesign!.Level;
        print.RewardsString = $"gas:{level * player.Ship.GasCapacity / ShareOfStores}|"
            + $"mineral:{level * player.Ship.MineralCapacity / ShareOfStores}";
        print.ReadyDate = Production.PrintDate(printer, print);
        return print;
    }

    private static List<OvMainRoom> PrintersOf(Player player) =>
        player.Get<OvUser>() is var user && user.IsMember() && KeptFleets.ShipOf(player.World, user.AllianceId) is { } starbase
        ? [.. starbase.OvMainRooms.Where(static room => room is { RoomType: RoomType.Printer, RoomStatus: not RoomStatus.Inventory })] : [];
}
