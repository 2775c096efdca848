using Orvane.Model.Designs.Rooms;
using Orvane.Model.Designs.Ships;
using Orvane.Model.Records.Ship;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Rules.Ships;

/// <summary>How the rooms of a ship can make way for another one. Lifts stay: the crew's ways begin there.</summary>
/// <param name="mayStore">The ship can do without a room for which no place is left.</param>
internal sealed class Arrangement(ShipDesign hull, OvRoom[] rooms, Predicate<OvRoom> mayStore)
{
    /// <summary>So many ways to build the whole ship anew are tried, with so many places for each room.</summary>
    private const int MostTries = 200, Choices = 3;

    private readonly (RoomDesign Design, CellBlock Place)[] fixedRooms = [.. Standing(rooms.Where(IsFixed))];

    /// <summary>Who finds a place less easily comes first, and whoever may go into the store last.</summary>
    private readonly OvRoom[] loose = [.. rooms.Where(static room => !IsFixed(room)).OrderBy(room => mayStore(room))
        .ThenByDescending(static room => room.Cells.Size).ThenByDescending(static room => Deck.NeedsWay(room.RoomDesign!))];

    /// <summary>The ship as it is, but for its lifts: those reach what is here.</summary>
    private readonly Deck today = new(hull, Standing(rooms), isPlan: false);

    public Deck Deck { get; } = new(hull, Standing(rooms));

    /// <summary>With the lifts that the ship has now.</summary>
    public bool LeadsTo(RoomDesign design, CellBlock place) => today.With(design, place).Reaches(design, place);

    public IEnumerable<(RoomPlan, Deck)> FreePlaces(RoomDesign design) =>
        Deck.Places(design).Select(place => (new RoomPlan(place, []), Deck.With(design, place)));

    /// <summary>All places from which the others can move over. Everybody stays where they can.</summary>
    public IEnumerable<(RoomPlan, Deck)> ClearedPlaces(RoomDesign design) =>
        new Deck(hull, fixedRooms).Places(design, isWalkedTo: false).Select(place => Clear(design, place)).OfType<(RoomPlan, Deck)>();

    /// <summary>The whole ship built anew, when nothing less helps.</summary>
    public IEnumerable<(RoomPlan, Deck)> NewOrder(RoomDesign design)
    {
        OvRoom newcomer = new() { RoomDesignId = design.RoomDesignId };
        OvRoom[] all = [.. loose.Append(newcomer).OrderByDescending(static room => room.Cells.Size)];
        return Detours(all.Length).Take(MostTries).Select(detours => Settle(new(hull, fixedRooms), all, detours))
            .OfType<(Dictionary<OvRoom, CellBlock> Places, Deck Deck)>()
            .Select(end => (PlanOf(end.Places[newcomer], end.Places), end.Deck)).Take(1);
    }

    /// <summary>Where it reaches most.</summary>
    public RoomPlan? GoOnWithShaft(RoomDesign lift)
    {
        CellBlock[] ends = [.. today.EndsOfShaft()];
        return ends.Where(today.IsFree).Select(static end => new RoomPlan(end, [])).MaxBy(plan => today.With(lift, plan.Place).Reached)
            ?? ends.Select(end => Clear(lift, end)?.Plan).FirstOrDefault(static plan => plan != null);
    }

    private static bool IsFixed(OvRoom room) => room.Locked || room.RoomType == RoomType.Lift;

    private static IEnumerable<(RoomDesign, CellBlock)> Standing(IEnumerable<OvRoom> rooms) =>
        rooms.Select(static room => (room.RoomDesign!, room.Cells));

    /// <summary>None, then one room that takes another place than its best, then two.</summary>
    private static IEnumerable<Dictionary<int, int>> Detours(int rooms)
    {
        yield return [];
        for (int one = 0; one < rooms; one++)
        for (int choice = 1; choice < Choices; choice++)
        {
            yield return new() { [one] = choice };
            for (int other = 0; other < one; other++)
            for (int second = 1; second < Choices; second++)
                yield return new() { [one] = choice, [other] = second };
        }
    }

    private (RoomPlan Plan, Deck After)? Clear(RoomDesign design, CellBlock place) =>
        Settle(new(hull, fixedRooms.Append((design, place))), loose, null) is { } end && end.Deck.Reaches(design, place)
            ? (PlanOf(place, end.Places), end.Deck) : null;

    /// <summary>One room after the other. Null when one is left, or can't be reached any more.</summary>
    /// <param name="detours">Which of its places each takes, if not the best. Null: it stays as long as its old one is free.</param>
    private (Dictionary<OvRoom, CellBlock> Places, Deck Deck)? Settle(Deck deck, OvRoom[] order, Dictionary<int, int>? detours)
    {
        Dictionary<OvRoom, CellBlock> places = [];
        foreach ((int index, OvRoom room) in order.Index())
        {
            RoomDesign design = room.RoomDesign!;
            if ((detours == null && deck.IsFree(room.Cells) ? room.Cells : deck.Best(design, detours?.GetValueOrDefault(index) ?? 0))
                is { } place)
            {
                places[room] = place;
                deck = deck.With(design, place);
            }
            else if (!mayStore(room)) return null;
        }
        bool isWhole = places.All(entry => deck.Reaches(entry.Key.RoomDesign!, entry.Value)
            || loose.Contains(entry.Key) && !Deck.Reaches(entry.Key.RoomDesign!, entry.Key.Cells));
        return isWhole ? (places, deck) : null;
    }

    private RoomPlan PlanOf(CellBlock place, Dictionary<OvRoom, CellBlock> places) => new(place,
        [.. loose.Select(room => (room, places.TryGetValue(room, out CellBlock goal) ? goal : (CellBlock?)null))
            .Where(static move => move.Item2 != move.room.Cells)]);
}
