namespace Orvane.Game.Battle.Crew;

/// <summary>
/// The cells of a ship, and the ways of its crew over them. One walks on the floors of rooms and changes floors in lifts alone.
/// Every client must find the same way, cell for cell.
/// </summary>
public sealed class GridMap(Grid[,] grid)
{
    private bool[,] floors = new bool[grid.GetLength(0), grid.GetLength(1)], lifts = new bool[grid.GetLength(0), grid.GetLength(1)];

    /// <summary>By column and row.</summary>
    public Grid[,] grid { get; } = grid;

    /// <summary>The ship is drawn mirrored.</summary>
    public bool isFlipped { get; set; }

    private int Columns => grid.GetLength(0);
    private int Rows => grid.GetLength(1);

    /// <summary>Finds out where one can walk. Call it once all rooms stand.</summary>
    public void Initialize(ShipEntity newShipEntity)
    {
        (floors, lifts) = (new bool[Columns, Rows], new bool[Columns, Rows]);
        foreach (RoomEntity entity in newShipEntity.roomEntities)
        {
            if (entity.Room is not { RoomDesign: { } design } room || design.RoomType == RoomType.Wall) continue;
            int floor = Math.Min(room.Cells.FloorRow, Rows - 1);
            for (int column = room.Column; column < room.Column + design.Columns; column++) floors[Math.Min(column, Columns - 1), floor] = true;
            if (design.RoomType == RoomType.Lift) lifts[room.Column, room.Row] = true;
        }
    }

    public bool IsFloor(Grid cell) => floors[cell.column, cell.row];

    /// <summary>The way with both its ends; empty when there is none.</summary>
    public List<Grid> ImproveFromStart(Grid start, Grid destination)
    {
        if (start == destination) return [start];
        // Of equally good ways the one that was begun first is followed first.
        PriorityQueue<Way, (int Estimate, int Number)> open = new();
        Dictionary<Grid, int> shortest = [];
        int number = 0;
        open.Enqueue(new(start, null, 1), default);
        while (open.TryDequeue(out Way? way, out _))
        {
            // A way that comes to a cell later and is no shorter can't be the one that is found.
            if (shortest.TryGetValue(way.Cell, out int steps) && steps <= way.Steps) continue;
            shortest[way.Cell] = way.Steps;
            foreach ((int across, int down) in (ReadOnlySpan<(int, int)>)[(0, 1), (1, 0), (0, -1), (-1, 0)])
            {
                if (Neighbour(way.Cell, across, down) is not { } next || way.Contains(next)) continue;
                Way longer = new(next, way, way.Steps + 1);
                if (next == destination) return longer.Cells();
                open.Enqueue(longer, (longer.Steps + Distance(way.Cell, destination), ++number));
            }
        }
        return [];
    }

    /// <summary>The next cell that way, if one can step there.</summary>
    private Grid? Neighbour(Grid cell, int across, int down)
    {
        int column = cell.column + across, row = cell.row + down;
        if (column < 0 || column >= Columns || row < 0 || row >= Rows || !floors[cell.column, cell.row] || !floors[column, row]) return null;
        return down == 0 || (lifts[cell.column, cell.row] && lifts[column, row]) ? grid[column, row] : null;
    }

    private static int Distance(Grid one, Grid other) => Math.Abs(one.column - other.column) + Math.Abs(one.row - other.row);

    private sealed record Way(Grid Cell, Way? Before, int Steps)
    {
        public bool Contains(Grid cell)
        {
            for (Way? way = this; way != null; way = way.Before)
                if (way.Cell == cell) return true;
            return false;
        }

        public List<Grid> Cells()
        {
            List<Grid> cells = new(Steps);
            for (Way? way = this; way != null; way = way.Before) cells.Add(way.Cell);
            cells.Reverse();
            return cells;
        }
    }
}
