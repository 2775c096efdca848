using System.Collections.Frozen;
using Orvane.Model.Designs.Rooms;
using Orvane.Model.Designs.Ships;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules.Offers;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Rules.Ships;

/// <summary>
/// Where a room goes: where its crew can walk, on no mount that a gun wants, and so that what matters more still finds a place when its
/// time comes. Where nothing is free, others move over. A lift goes on where the longest shaft ends.
/// </summary>
/// <param name="Moves">Where the others go first. Those without a place go into the store.</param>
public sealed record RoomPlan(CellBlock Place, IReadOnlyList<(OvRoom Room, CellBlock? Place)> Moves)
{
    private const int Small = 0, Last = 1, Ordinary = 2, First = 3;

    /// <summary>
    /// No hull has room for all that can be built. The first have a place kept for them, and the last go into the store where something
    /// better has none, as small rooms do.
    /// </summary>
    private static readonly FrozenDictionary<RoomType, int> ranks = new Dictionary<RoomType, int>
    {
        [RoomType.Reactor] = First, [RoomType.Shield] = First, [RoomType.Engine] = First, [RoomType.Command] = First,
        [RoomType.Research] = First, [RoomType.Council] = First, [RoomType.Laser] = First, [RoomType.Missile] = First,
        [RoomType.Cannon] = First, [RoomType.Carrier] = First, [RoomType.SuperWeapon] = First,
        [RoomType.Recycling] = Last, [RoomType.Training] = Last, [RoomType.Teleport] = Last, [RoomType.AntiTeleport] = Last,
        [RoomType.Radar] = Last, [RoomType.Stealth] = Last, [RoomType.Debuffer] = Last, [RoomType.Hacker] = Last,
        [RoomType.Booster] = Last, [RoomType.Mineral] = Last, [RoomType.Gas] = Last,
    }.ToFrozenDictionary();

    private int MovedCells => Moves.Sum(static move => move.Room.Cells.Size);
    private int StoredCells => Moves.Where(static move => move.Place == null).Sum(static move => move.Room.Cells.Size);

    /// <summary>Null when no good place is left, whoever moves.</summary>
    public static RoomPlan? For(OvMainShip ship, RoomDesign design) => ship.ShipDesign is not { } hull ? null
        : For(hull, [.. ship.PlacedRooms], design, Lookups.Current.Of(ship), room => RoomRemoval.Refuse(ship, room) == null);

    /// <param name="rooms">Those that stand there already.</param>
    /// <param name="canSpare">Whether the ship can do without a room.</param>
    public static RoomPlan? For(ShipDesign hull, OvRoom[] rooms, RoomDesign design, Lookups game, Predicate<OvRoom> canSpare)
    {
        int rank = RankOf(design);
        Arrangement gentle = new(hull, rooms, static _ => false);
        if (design.RoomType == RoomType.Lift) return gentle.GoOnWithShaft(design);
        RoomDesign[] coming = [.. ComingTo(hull, rooms, design, game)];
        RoomDesign[] kept = Array.FindAll(coming, static room => RankOf(room) == First);
        int least = rank == First ? 0 : gentle.Deck.Fill(kept);
        RoomPlan? plan = Best(gentle.FreePlaces(design)) ?? Best(gentle.ClearedPlaces(design));
        if (plan != null || rank == Small) return plan;
        Arrangement strict = new(hull, rooms,
            room => RankOf(room.RoomDesign!) < Math.Min(rank, Ordinary) && !IsOnlySource(room) && canSpare(room));
        return Best(gentle.NewOrder(design)) ?? Best(strict.ClearedPlaces(design)) ?? Best(strict.NewOrder(design));

        // Who digs or gathers nothing any more can't pay for the next room.
        bool IsOnlySource(OvRoom room) => room.RoomType is RoomType.Mineral or RoomType.Gas
            && rooms.Count(other => other.RoomType == room.RoomType) == 1;

        RoomPlan? Best(IEnumerable<(RoomPlan Plan, Deck After)> plans) =>
            plans.Select(option => (option.Plan, option.After, Kept: option.After.Fill(kept))).Where(option => option.Kept >= least)
                .OrderBy(static option => option.Plan.StoredCells).ThenByDescending(static option => option.Kept)
                .ThenByDescending(option => gentle.LeadsTo(design, option.Plan.Place)).ThenBy(static option => option.Plan.MovedCells)
                .ThenByDescending(option => option.After.Fill(coming))
                .ThenByDescending(option => gentle.Deck.Worth(design, option.Plan.Place)).FirstOrDefault().Plan;
    }

    /// <summary>Somebody comes there from the bridge, or nobody has to.</summary>
    public static bool LeadsTo(OvShip ship, RoomDesign design, CellBlock place, OvRoom? moving = null) => ship.ShipDesign is not { } hull
        || new Arrangement(hull, [.. ship.PlacedRooms.Where(room => room != moving)], static _ => false).LeadsTo(design, place);

    /// <summary>The rooms to which nobody comes any more without that lift, or with it in another place.</summary>
    public static IEnumerable<OvRoom> CutOffWithout(OvShip ship, OvRoom lift, (int Column, int Row)? elsewhere = null)
    {
        if (ship.ShipDesign is not { } hull) return [];
        OvRoom[] staying = [.. ship.PlacedRooms.Where(room => room != lift)];
        OvRoom[] moved = elsewhere is var (column, row) ? [new() { RoomDesignId = lift.RoomDesignId, Column = column, Row = row }] : [];
        Arrangement now = new(hull, [.. staying, lift], static _ => false), later = new(hull, [.. staying, .. moved], static _ => false);
        return staying.Where(room => room.RoomType != RoomType.Lift
            && now.LeadsTo(room.RoomDesign!, room.Cells) && !later.LeadsTo(room.RoomDesign!, room.Cells));
    }

    private static int RankOf(RoomDesign design) => design.IsSingleGrid ? Small : ranks.GetValueOrDefault(design.RoomType, Ordinary);

    /// <summary>What the captain can have up to the next ship level. Small rooms find a gap anyway.</summary>
    private static IEnumerable<RoomDesign> ComingTo(ShipDesign hull, OvRoom[] rooms, RoomDesign now, Lookups game)
    {
        IReadOnlyList<OvRoomDesignPurchase> steps = game.ListOf<OvRoomDesignPurchase>();
        return from design in steps.Select(static step => step.RoomDesignId).Distinct().Select(game.Find<RoomDesign>)
               where design is { IsSingleGrid: false }
               let standing = rooms.Select(static room => room.RoomDesign).Append(now)
                   .Count(other => other?.RootRoomDesignId == design.RootRoomDesignId)
               let soon = Most(design, hull.ShipLevel)
               from number in Enumerable.Range(standing + 1, Math.Max(0, Most(design, hull.ShipLevel + 1) - standing))
               orderby number > soon, design.Columns * design.Rows descending, design.RoomDesignId
               select design;

        int Most(RoomDesign design, int level) => PurchaseLimits.OfRooms(steps, design.RoomDesignId, level, game.CurrentUser?.UserType);
    }
}
