using Orvane.Model.Designs.Rooms;
using Orvane.Model.Designs.Ships;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Progress;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules.Battle;
using Orvane.Model.Rules.Offers;
using Orvane.Model.Rules.Ships;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Rules.Deeds;

/// <summary>The ship gets another hull, or one of its rooms is worked on.</summary>
public static class ShipTolls
{
    /// <summary>What has no place in the new hull goes to the store. Lifts are set anew where they are needed.</summary>
    /// <param name="isCopy">The ship stands for the one at home, and no defeat costs it anything.</param>
    public static Toll Rebuild(OvUser user, OvMainShip ship, ShipDesign goal, bool isCopy = false)
    {
        Lookups game = Lookups.Current;
        ShipDesign hull = ship.ShipDesign!;
        int duration = HullWorks.Duration(user, hull, goal);
        OvMainRoom[] homeless = [.. HullMove.Plan(ship.OvMainRooms, hull, goal)
            .Where(static entry => entry is { Place: null, Room.RoomType: not RoomType.Lift }).Select(static entry => entry.Room)];
        string unfinished = Name(homeless.Where(IsUnfinished));
        string finished = Name(homeless.Where(room => room.ServerRoomStatus != RoomStatus.Building || !IsUnfinished(room)));
        // Where the next two levels can be had already, the last hull came too early.
        string behind = Name(ship.OvMainRooms.Where(room => goal.ShipLevel > hull.ShipLevel
            && room is { ServerRoomStatus: not RoomStatus.Inventory, RoomDesign: { IsWeapon: true } gun }
            && gun.UpgradedRoomDesigns.Exists(next => next.UpgradedRoomDesigns.Exists(last => last.MinShipLevel <= hull.ShipLevel))));
        // What doesn't fit in the stores can't be saved for.
        string small = CurrencyNames.List(HullWorks.Price(user, hull, goal).Select(part => (part, Capacity: CapacityFor(part.resourceType)))
            .Where(static entry => entry.Capacity < entry.part.quantity)
            .Select(static entry => new OvResourceGroup(entry.part) { quantity = entry.Capacity }));
        int loss = goal.ShipType == ShipType.Player && goal.ShipLevel > hull.ShipLevel
            ? BattleSpoils.Loss(game.ListOf<ShipDesign>(), goal.ShipLevel) : 0;
        string?[] rooms =
        [
            !isCopy && small.Length > 0 ? game.Translate("Your stores hold {0}: to save for it, you need larger ones.", small) : null,
            !isCopy && behind.Length > 0
                ? game.Translate("Your weapons are small for it: {0}. Upgrade them first, or you are a large target.", behind) : null,
            finished.Length > 0 ? game.Translate("It has no place for these: {0}. They wait beside the shop.", finished) : null,
            unfinished.Length > 0
                ? game.Translate("The work on these is called off then, and you get back what it cost: {0}.", unfinished) : null,
            isCopy ? game.Translate("This ship is a copy: the one at home keeps its hull.")
                : loss > 0 ? game.Translate("From then on a defeat costs up to {0}.",
                    CurrencyNames.List(new(CurrencyType.Mineral, loss), new(CurrencyType.Gas, loss))) : null,
        ];
        return new()
        {
            Goes = string.Join('\n', rooms.Where(static line => line != null)),
            Binds = game.Translate("The yard needs {0} for it, and nobody can call it off.", TimeSpan.FromSeconds(duration)),
        };

        int CapacityFor(CurrencyType type) =>
            type == CurrencyType.Mineral ? ship.MineralCapacity : type == CurrencyType.Gas ? ship.GasCapacity : int.MaxValue;
        bool IsUnfinished(OvMainRoom room) => !RoomWorks.IsRefit(room) && room.ConstructionTimeRemaining > duration;
        static string Name(IEnumerable<OvMainRoom> rooms) => string.Join(", ", rooms.CountBy(static room => room.RoomName)
            .Select(static entry => entry.Value > 1 ? $"{entry.Key} x{entry.Value}" : entry.Key));
    }

    /// <summary>
    /// A room that is worked on takes no part in battles; the bridge, reactors and the command center do all the same, and bunks and stores
    /// hold as much as before.
    /// </summary>
    public static Toll WorkOn(RoomDesign room, int seconds)
    {
        bool goesOn = room.RoomType is RoomType.Bridge or RoomType.Reactor or RoomType.Command or RoomType.Bedroom or RoomType.Storage;
        return new() { Binds = Lookups.Current.Translate(goesOn ? "{0}" : "Rests for {0}", TimeSpan.FromSeconds(seconds)) };
    }

    /// <summary>A room isn't built or changed after all.</summary>
    public static Toll CallOff(OvShip ship, OvRoom room, bool isAtStarbase)
    {
        OvResourceGroup[] refund = RoomWorks.Refund(room, isAtStarbase);
        Toll toll = CallOff(refund, RoomWorks.Done(room));
        return toll with { Wasted = string.Join('\n', new[] { toll.Wasted, Overflow(ship, refund) }.Where(static line => line != null)) };
    }

    public static Toll CallOff(OvResearch research, bool isAtStarbase) =>
        CallOff(ResearchRules.Refund(research.ResearchDesign!, isAtStarbase), research.Duration - research.ResearchTimeRemaining);

    /// <summary>Minerals and gas come back as far as the stores go. Null when all of it does.</summary>
    internal static string? Overflow(OvShip ship, params IEnumerable<OvResourceGroup> refund)
    {
        string lost = CurrencyNames.List(refund.Select(entry =>
            new OvResourceGroup(entry) { quantity = entry.quantity - StoreRooms.Fitting(ship, entry).quantity }));
        return lost.Length > 0 ? Lookups.Current.Translate("{0} of the refund would be lost: your stores are full.", lost) : null;
    }

    private static Toll CallOff(OvResourceGroup[] refund, double done)
    {
        Lookups game = Lookups.Current;
        string back = CurrencyNames.List(refund);
        return new()
        {
            Comes = back.Length > 0 ? game.Translate("You get {0} back.", back) : null,
            Wasted = game.Translate("{0} of work will be lost.", TimeSpan.FromSeconds(Math.Max(0, done))),
            IsFinal = true,
        };
    }
}
