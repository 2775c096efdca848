using System.Runtime.InteropServices;
using Orvane.Game.Entities.Rooms;

namespace Orvane.Game.Entities.Ship;

/// <summary>
/// The cells of a ship, and the ways of its crew over them. One walks on the floors of rooms and changes floors in lifts alone.
/// Every client must find the same way, cell for cell.
/// </summary>
[NoSync]
public sealed partial class GridMap(Grid[,] grid)
{
    private bool[,] floors = new bool[grid.GetLength(0), grid.GetLength(1)], lifts = new bool[grid.GetLength(0), grid.GetLength(1)];

    // Used again for each search.
    private readonly List<Step> steps = new(256);
    private readonly PriorityQueue<int, (int Estimate, int Number)> open = new(256);
    private readonly int[] shortest = new int[grid.Length];
    private readonly List<Grid> way = new(64);

    /// <summary>The ship's cells, by column and row.</summary>
    public Grid[,] grid { get; } = grid;

    /// <summary>The ship is drawn mirrored.</summary>
    public bool isFlipped { get; set; }

    private int Columns => grid.GetLength(0);
    private int Rows => grid.GetLength(1);

    /// <summary>Finds out where one can walk. Call it once all rooms stand.</summary>
    public void Initialize(ShipEntity newShipEntity)
    {
        floors = new bool[Columns, Rows];
        lifts = new bool[Columns, Rows];
        foreach (RoomEntity entity in newShipEntity.roomEntities)
        {
            if (entity.Room is not { RoomStatus: not RoomStatus.Inventory, RoomDesign: { } design } room
                || design.RoomType == RoomType.Wall) continue;
            int floor = Math.Min(room.Cells.FloorRow, Rows - 1);
            for (int column = room.Column; column < room.Column + design.Columns; column++)
                floors[Math.Min(column, Columns - 1), floor] = true;
            if (design.RoomType == RoomType.Lift) lifts[room.Column, room.Row] = true;
        }
    }

    public bool IsFloor(Grid cell) => floors[cell.column, cell.row];

    /// <summary>The cells of the way, with both its ends; none when there is no way. They are gone with the next search.</summary>
    public ReadOnlySpan<Grid> FindPathFromStart(Grid start, Grid destination)
    {
        way.Clear();
        if (start == destination) way.Add(start);
        else FindWay(start, destination);
        return CollectionsMarshal.AsSpan(way);
    }

    private void FindWay(Grid start, Grid destination)
    {
        steps.Clear();
        open.Clear();
        Array.Clear(shortest);
        steps.Add(new(start, -1, 1));
        // Of equally good ways the one that was begun first is followed first.
        open.Enqueue(0, default);
        while (open.TryDequeue(out int number, out _))
        {
            Step step = steps[number];
            // A way that comes to a cell later and is no shorter can't be the one that is found.
            ref int known = ref shortest[step.Cell.ID - 1];
            if (known != 0 && known <= step.Length) continue;
            known = step.Length;
            foreach ((int across, int down) in (ReadOnlySpan<(int, int)>)[(0, 1), (1, 0), (0, -1), (-1, 0)])
            {
                if (Neighbour(step.Cell, across, down) is not { } next) continue;
                steps.Add(new(next, number, step.Length + 1));
                if (next == destination)
                {
                    for (int i = steps.Count - 1; i >= 0; i = steps[i].Before) way.Add(steps[i].Cell);
                    way.Reverse();
                    return;
                }
                open.Enqueue(steps.Count - 1, (step.Length + 1 + Distance(step.Cell, destination), steps.Count));
            }
        }
    }

    /// <summary>The next cell that way, if one can step there.</summary>
    private Grid? Neighbour(Grid cell, int across, int down)
    {
        int column = cell.column + across;
        int row = cell.row + down;
        if (column < 0 || column >= Columns || row < 0 || row >= Rows || !floors[cell.column, cell.row] || !floors[column, row])
            return null;
        return down == 0 || (lifts[cell.column, cell.row] && lifts[column, row]) ? grid[column, row] : null;
    }

    private static int Distance(Grid one, Grid other) => Math.Abs(one.column - other.column) + Math.Abs(one.row - other.row);

    /// <summary>A cell on the way to somewhere, and the number of the step before it.</summary>
    private readonly record struct Step(Grid Cell, int Before, int Length);
}
