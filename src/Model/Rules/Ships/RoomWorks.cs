using Orvane.Model.Designs.Rooms;
using Orvane.Model.Records.Progress;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Records.Ship;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Rules.Ships;

/// <summary>Building, upgrading and fitting out rooms: the game shows it at once, and the server books the same.</summary>
public static class RoomWorks
{
    /// <summary>The next level of a room.</summary>
    public static bool IsUpgrade(RoomDesign from, RoomDesign goal) =>
        goal.UpgradeFromRoomDesignId == from.RoomDesignId && !goal.HasFlag(RoomFlags.DontAllowUpgrade);

    /// <summary>Another room of the same line and level, which costs nothing.</summary>
    public static bool IsSwitch(RoomDesign from, RoomDesign goal) =>
        goal.RoomDesignId != from.RoomDesignId && goal.RootRoomDesignId == from.RootRoomDesignId && goal.Level == from.Level
        && goal.HasFlag(RoomFlags.AllowDesignSwitch);

    /// <summary>The ship is large enough. Those who make missions build as they like.</summary>
    public static bool IsReached(RoomDesign goal, OvShip ship) =>
        goal.MinShipLevel <= ship.ShipDesign?.ShipLevel || Lookups.Current.Of(ship).CurrentUser?.UserType == UserType.Mission;

    /// <summary>Somebody can begin with a room. How many are built at once is a matter of research.</summary>
    public static bool HasFreeBuilder(OvShip ship) => InTheWay(ship) < 1;

    /// <summary>
    /// How many works have to end before that. New looks are begun also while everybody is at work, so it may be more than one.
    /// </summary>
    public static int InTheWay(OvShip ship)
    {
        Lookups game = Lookups.Current.Of(ship);
        return ship.TotalRoomsUnderConstruction + 1 - game.ListOf<OvResearch>().ConstructionLimit(game.IsAtStarbase);
    }

    /// <summary>Turns the room into a building site. A room of one cell is there at once.</summary>
    public static void Begin(OvRoom room, RoomDesign goal, DateTime now)
    {
        StartMaking(room, now);
        room.ConstructionStartDate = StartOf(room, goal, now);
        if (goal.IsSingleGrid || goal.ConstructionTime <= 0) Finish(room, goal, now);
        else
        {
            room.ServerRoomStatus = RoomStatus.Upgrading;
            room.UpgradeRoomDesignId = goal.RoomDesignId;
        }
    }

    /// <summary>What the room makes it makes from then on.</summary>
    public static void Finish(OvRoom room, RoomDesign goal, DateTime end)
    {
        room.RoomDesignId = goal.RoomDesignId;
        room.UpgradeRoomDesignId = 0;
        room.PreviousSkinId = room.CurrentSkinId;
        StartMaking(room, end);
        if (room.ServerRoomStatus != RoomStatus.Inventory) room.ServerRoomStatus = RoomStatus.Normal;
    }

    /// <summary>What the room makes by itself it begins anew. A fleet's printer goes on: a gift may lie in it for each member.</summary>
    public static void StartMaking(OvRoom room, DateTime date)
    {
        if (room.RoomDesign is not { RoomType: RoomType.Printer, ManufactureType: ItemType.Equipment }) room.ManufactureStartDate = date;
    }

    /// <summary>Half of the minerals and gas come back when a room is not to be built after all. Supplies are spent.</summary>
    public static OvResourceGroup[] Refund(OvRoom room, bool isAtStarbase) =>
        isAtStarbase || IsRefit(room) || room.UpgradeToRoomDesign is not { } goal ? []
            : [new(CurrencyType.Mineral, goal.MineralCost / 2), new(CurrencyType.Gas, goal.GasCost / 2)];

    /// <summary>The room only gets other looks, or becomes another one of its level. That is free, and takes an hour at most.</summary>
    public static bool IsRefit(OvRoom room) => room.PreviousSkinId != room.CurrentSkinId
        || (room.UpgradeToRoomDesign is { } goal && goal.Level == room.Level && goal != room.RoomDesign);

    /// <summary>How many seconds of the work on it are done.</summary>
    public static double Done(OvRoom room)
    {
        int whole = room.UpgradeToRoomDesign?.ConstructionTime ?? 0;
        return Math.Max(0, (IsRefit(room) ? Math.Min(whole, OvRoom.ROOM_SWITCH_TIME) : whole) - room.ConstructionTimeRemaining);
    }

    /// <summary>What a room costs at the fleet's starbase, which takes supplies for minerals and gas.</summary>
    public static int SuppliesFor(RoomDesign design) => design.SupplyCost > 0 ? design.SupplyCost : design.MineralCost + design.GasCost;

    /// <summary>How many modules have room: less than the room is wide, and no more than the player has researched.</summary>
    public static int ModulePlaces(RoomDesign design, IReadOnlyList<OvResearch> researches) =>
        Math.Min(Math.Max(design.Columns - 1, 1), researches.ArgumentOf(ResearchDesignType.ModuleCapacity));

    /// <summary>New looks take an hour at most, however long the room took to build.</summary>
    private static DateTime StartOf(OvRoom room, RoomDesign goal, DateTime now)
    {
        if (room.Level != goal.Level) return now;
        bool isInstant = Lookups.Current.Setting?.IsFlagEnabled(SettingFlags.SwitchRoomSkinInstantly) == true
            && room.CurrentSkinId != room.PreviousSkinId;
        return now.AddSeconds(Math.Min(0, (isInstant ? 1 : OvRoom.ROOM_SWITCH_TIME) - goal.ConstructionTime));
    }
}
