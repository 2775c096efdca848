using System.Numerics;
using Orvane.Model.Designs.Rooms;
using Orvane.Model.Designs.Ships;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Rules.Ships;

/// <summary>
/// The cells of a hull, a bit for each column of a row: what stands there, and where the crew can walk from the bridge. Quick enough to try
/// out many ways to fill a ship.
/// </summary>
internal sealed class Deck
{
    private readonly ShipDesign hull;
    private readonly ulong[] inside, mounts, taken, floors, lifts, cherished, reached;

    private (int Column, int Row)? bridge;
    private CellBlock? longest;

    /// <param name="isPlan">The longest shaft counts as if it went on through all free cells, which are kept for it.</param>
    public Deck(ShipDesign hull, IEnumerable<(RoomDesign Design, CellBlock Place)> rooms, bool isPlan)
    {
        this.hull = hull;
        (inside, mounts, taken, floors, lifts, cherished, reached) = (Rows(), Rows(), Rows(), Rows(), Rows(), Rows(), Rows());
        for (int row = 0; row < hull.Rows; row++)
            for (int column = 0; column < hull.Columns; column++)
            {
                if ((hull.Cells[column, row] & 1) != 0) inside[row] |= 1UL << column;
                if ((hull.Cells[column, row] & 2) != 0) mounts[row] |= 1UL << column;
            }
        // Until the yard has put them into a new hull, some stand where it has no place.
        foreach ((RoomDesign design, CellBlock place) in rooms)
            if (place.Row >= 0 && place.FloorRow < hull.Rows) Enter(design, place);
        if (isPlan) GoOnWithShaft();
        Walk();

        ulong[] Rows() => new ulong[hull.Rows];
    }

    private Deck(Deck other)
    {
        (hull, inside, mounts, bridge, longest) = (other.hull, other.inside, other.mounts, other.bridge, other.longest);
        (taken, floors, lifts) = ([.. other.taken], [.. other.floors], [.. other.lifts]);
        (cherished, reached) = ([.. other.cherished], [.. other.reached]);
    }

    /// <summary>The same with one more room.</summary>
    public Deck With(RoomDesign design, CellBlock place)
    {
        Deck next = new(this);
        next.Enter(design, place);
        next.Walk();
        return next;
    }

    /// <summary>How many cells of floor somebody comes to from the bridge.</summary>
    public int Reached => reached.Sum(static row => BitOperations.PopCount(row));

    /// <summary>Where the longest shaft can go on, whatever stands there. No two lifts stand side by side.</summary>
    public IEnumerable<CellBlock> EndsOfShaft()
    {
        if (Shaft() is not { } shaft) yield break;
        ulong beside = Span(shaft) << 1 | Span(shaft) >> 1;
        foreach (int row in new[] { shaft.Row - 1, shaft.Row + shaft.Rows })
            if (row >= 0 && row < hull.Rows && hull.Cells[shaft.Column, row] != 0 && (lifts[row] & beside) == 0)
                yield return shaft with { Row = row, Rows = 1 };
    }

    public bool IsFree(CellBlock place) =>
        Enumerable.Range(place.Row, place.Rows).All(row => (taken[row] & Span(place)) == 0);

    /// <summary>The free places for it to which its crew can walk, once the shaft goes on.</summary>
    public IEnumerable<CellBlock> Places(RoomDesign design, bool isWalkedTo = true)
    {
        for (int row = 0; row + design.Rows <= hull.Rows; row++)
        {
            ulong free = ulong.MaxValue;
            for (int i = row; i < row + design.Rows; i++) free &= CellsFor(design, i) & ~taken[i];
            ulong first = free;
            for (int i = 1; i < design.Columns; i++) free &= first >> i;
            int floor = row + design.Rows - 1;
            if (isWalkedTo && RoomSites.NeedsWay(design)) free &= reached[floor] << 1 | reached[floor] >> design.Columns;
            for (; free != 0; free &= free - 1) yield return new(BitOperations.TrailingZeroCount(free), row, design.Columns, design.Rows);
        }
    }

    /// <summary>Mounts are left for guns. Armor and pumps are for what they touch, and whatever else leaves no gaps.</summary>
    public int Worth(RoomDesign design, CellBlock place)
    {
        const int OfMount = -100, OfNeighbor = 10;
        int worth = 0;
        ulong span = Span(place);
        if (!design.IsForMounts)
            for (int row = place.Row; row <= place.FloorRow; row++) worth += OfMount * BitOperations.PopCount(mounts[row] & span);
        bool isForOthers = design.RoomType is RoomType.Wall or RoomType.Booster;
        Look(place.Row - 1, span);
        Look(place.FloorRow + 1, span);
        for (int row = place.Row; row <= place.FloorRow; row++)
        {
            Look(row, 1UL << place.Column + place.Columns);
            if (place.Column > 0) Look(row, 1UL << place.Column - 1);
            else worth++;
        }
        return worth;

        void Look(int row, ulong cells)
        {
            bool isAboard = row >= 0 && row < hull.Rows;
            worth += BitOperations.PopCount(isAboard ? cells & (taken[row] | ~(inside[row] | mounts[row])) : cells);
            if (isForOthers && isAboard) worth += OfNeighbor * BitOperations.PopCount(cells & cherished[row]);
        }
    }

    /// <summary>Somebody comes there from the bridge, or nobody has to.</summary>
    public bool Reaches(RoomDesign design, CellBlock place) => !RoomSites.NeedsWay(design) || (reached[place.FloorRow] & Span(place)) != 0;

    private static ulong Span(CellBlock place) => (1UL << place.Columns) - 1 << place.Column;

    private ulong CellsFor(RoomDesign design, int row) =>
        ((design.SupportedGridTypes & 1) != 0 ? inside[row] : 0) | ((design.SupportedGridTypes & 2) != 0 ? mounts[row] : 0);

    private void Enter(RoomDesign design, CellBlock place)
    {
        ulong span = Span(place);
        for (int row = place.Row; row <= place.FloorRow; row++) taken[row] |= span;
        if (design.RoomType != RoomType.Wall) floors[place.FloorRow] |= span;
        if (design.RoomType == RoomType.Lift) AddLifts(place.Row, span);
        if (design.RoomType == RoomType.Bridge) bridge ??= (place.Column, place.FloorRow);
        if (design.CategoryType is CategoryType.Weapon or CategoryType.Superweapon
            || design.RoomType is RoomType.Shield or RoomType.Engine or RoomType.Reactor or RoomType.Bridge or RoomType.Medical)
            for (int row = place.Row; row <= place.FloorRow; row++) cherished[row] |= span;
    }

    private void GoOnWithShaft()
    {
        if (Shaft() is not { } shaft) return;
        for (int row = shaft.Row - 1; IsFree(row); row--) Reserve(row);
        for (int row = shaft.Row + shaft.Rows; IsFree(row); row++) Reserve(row);

        bool IsFree(int row) => row >= 0 && row < hull.Rows && ((inside[row] | mounts[row]) & ~taken[row] & Span(shaft)) != 0;

        void Reserve(int row)
        {
            taken[row] |= Span(shaft);
            floors[row] |= Span(shaft);
            AddLifts(row, Span(shaft));
        }
    }

    private void AddLifts(int row, ulong span)
    {
        lifts[row] |= span;
        longest = null;
    }

    private CellBlock? Shaft() => longest ??= FindShaft();

    /// <summary>From the highest to the lowest lift of the column that has most of them.</summary>
    private CellBlock? FindShaft()
    {
        int column = Enumerable.Range(0, hull.Columns).MaxBy(column => lifts.Count(row => (row & 1UL << column) != 0));
        int top = Array.FindIndex(lifts, row => (row & 1UL << column) != 0);
        return top < 0 ? null : new(column, top, 1, Array.FindLastIndex(lifts, row => (row & 1UL << column) != 0) + 1 - top);
    }

    /// <summary>From where they have come already, on over floors and through shafts.</summary>
    private void Walk()
    {
        if ((Shaft() is { } shaft ? (shaft.Column, shaft.Row) : bridge) is not { } start) return;
        reached[start.Row] |= 1UL << start.Column;
        for (bool goesOn = true; goesOn;)
        {
            goesOn = false;
            for (int row = 0; row < hull.Rows; row++)
            {
                ulong here = reached[row];
                if (row > 0) here |= reached[row - 1] & lifts[row - 1] & lifts[row];
                if (row + 1 < hull.Rows) here |= reached[row + 1] & lifts[row + 1] & lifts[row];
                for (ulong before = 0; before != here;)
                {
                    before = here;
                    here |= (here << 1 | here >> 1) & floors[row];
                }
                goesOn |= here != reached[row];
                reached[row] = here;
            }
        }
    }
}
