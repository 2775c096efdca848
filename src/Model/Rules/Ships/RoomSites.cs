using Orvane.Model.Designs.Rooms;
using Orvane.Model.Designs.Ships;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules.Offers;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Rules.Ships;

/// <summary>Where a room finds a free place, and where its crew can walk.</summary>
public static class RoomSites
{
    /// <summary>Null when nothing is free. What the promised Embassy needs is taken last.</summary>
    public static CellBlock? BestFor(OvShip ship, RoomDesign design)
    {
        if (ship.ShipDesign is not { } hull) return null;
        OvRoom[] rooms = [.. ship.PlacedRooms];
        CellBlock? best = BestFor(hull, rooms, design);
        return best is { } place && PromisedWith(hull, rooms) is { } promised && promised != design
            && BestFor(hull, rooms, promised) is { } kept && kept.Cells.Any(cell => place.Contains(cell.Column, cell.Row))
                ? BestFor(hull, [.. rooms, At(promised, kept)], design) ?? best : best;
    }

    /// <summary>
    /// Best is where a lift leads, on no mount that a gun wants, and out of the way of the longest shaft. A lift goes on where that ends.
    /// </summary>
    public static CellBlock? BestFor(ShipDesign hull, IReadOnlyCollection<OvRoom> rooms, RoomDesign design)
    {
        const int OfUse = 1000;
        Deck today = DeckOf(hull, rooms);
        if (design.RoomType == RoomType.Lift)
            return Best(today.EndsOfShaft().Where(today.IsFree), end => today.With(design, end).Reached);
        CellBlock[] lasting = [.. DeckOf(hull, rooms, isPlan: true).Places(design)];
        return Nicest(lasting.Intersect(today.Places(design))) ?? Nicest(lasting) ?? Nicest(today.Places(design, isWalkedTo: false));

        CellBlock? Nicest(IEnumerable<CellBlock> places) =>
            Best(places, place => today.Worth(design, place) + (IsOfUse(rooms, design, place) ? OfUse : 0));
    }

    /// <summary>Captains grow for the fleets that they may join then, so a place is left for the Embassy until there is one.</summary>
    private static RoomDesign? PromisedWith(ShipDesign hull, IEnumerable<OvRoom> rooms) =>
        rooms.Any(static room => room.RoomType == RoomType.Council) ? null : Lookups.Current.ListOf<OvRoomDesignPurchase>()
            .FirstOrDefault(step => step.Level <= hull.ShipLevel && step.RoomDesign is { RoomType: RoomType.Council }
                && PurchaseLimits.IsFor(step, Lookups.Current.CurrentUser?.UserType))?.RoomDesign;

    /// <summary>Nobody works in a hold, and armor needs no hands.</summary>
    public static bool NeedsWay(RoomDesign design) => design.RoomType is not (RoomType.Storage or RoomType.Wall or RoomType.Hull);

    /// <summary>Somebody comes there from the bridge, or nobody has to.</summary>
    public static bool LeadsTo(OvShip ship, RoomDesign design, CellBlock place, OvRoom? moving = null) => ship.ShipDesign is not { } hull
        || DeckOf(hull, ship.PlacedRooms.Where(room => room != moving)).With(design, place).Reaches(design, place);

    /// <summary>
    /// A gate harms those who go on to something that can be broken on its other side: nobody boards a ship for its gym. A pump hurries
    /// what it touches.
    /// </summary>
    public static bool IsOfUse(IReadOnlyCollection<OvRoom> others, RoomDesign design, CellBlock place)
    {
        return design.RoomType switch
        {
            RoomType.Trap => LeadsOn(place.Column - 1, -1) && LeadsOn(place.Column + place.Columns, 1),
            RoomType.Booster => others.Any(room =>
                room.RoomDesign is { PowerWanted: > 0, ReloadTime: > 0 } && room.Cells.Touches(place)),
            _ => true,
        };

        bool LeadsOn(int column, int step)
        {
            while (others.FirstOrDefault(room => room.RoomType != RoomType.Wall && room.Cells.FloorRow == place.FloorRow
                && room.Cells.Contains(column, place.FloorRow)) is { } next)
            {
                if (next.RoomType == RoomType.Lift || next.MaxHp > 0) return true;
                column += step * next.Cells.Columns;
            }
            return false;
        }
    }

    /// <summary>The rooms to which nobody comes any more when that lift stands elsewhere.</summary>
    /// <param name="instead">What stands in its place then: people also walk through some of that.</param>
    public static IEnumerable<OvRoom> CutOffWithout(OvShip ship, OvRoom lift, CellBlock elsewhere, RoomDesign? instead = null)
    {
        if (ship.ShipDesign is not { } hull) return [];
        Deck now = DeckOf(hull, ship.PlacedRooms);
        Deck later = new(hull, ship.PlacedRooms.Select(room => (room.RoomDesign!, room == lift ? elsewhere : room.Cells)), isPlan: false);
        if (instead != null) later = later.With(instead, lift.Cells);
        return ship.PlacedRooms.Where(room => room.RoomType != RoomType.Lift
            && now.Reaches(room.RoomDesign!, room.Cells) && !later.Reaches(room.RoomDesign!, room.Cells));
    }

    private static OvRoom At(RoomDesign design, CellBlock place) =>
        new() { RoomDesignId = design.RoomDesignId, Column = place.Column, Row = place.Row };

    private static Deck DeckOf(ShipDesign hull, IEnumerable<OvRoom> rooms, bool isPlan = false) =>
        new(hull, rooms.Select(static room => (room.RoomDesign!, room.Cells)), isPlan);

    private static CellBlock? Best(IEnumerable<CellBlock> places, Func<CellBlock, int> worth) =>
        places.Select(static place => (CellBlock?)place).MaxBy(place => worth(place!.Value));
}
