namespace Orvane.Game.Entities.Ship;

public sealed partial class GridMap
{
    /// <summary>The way with both its ends; empty when there is none.</summary>
    public List<Grid> ImproveFromStart(Grid start, Grid destination) => [.. FindPathFromStart(start, destination)];

    /// <summary>One can walk there.</summary>
    public bool GetX(int x, int y) => x >= 0 && x < Columns && y >= 0 && y < Rows && floors[x, y];

    public bool PointBelongsToLift(Grid cell) => lifts[cell.column, cell.row];

    /// <summary>One step leads from the first cell to the second.</summary>
    public bool LinkAvailableFromPoint(Grid start, Grid destination) =>
        DistanceBetweenGridPoints(start, destination) == 1
        && Neighbour(start, destination.column - start.column, destination.row - start.row) != null;

    public static int DistanceBetweenGridPoints(Grid one, Grid other) => Distance(one, other);

    /// <summary>False when no step leads there, or the list has the cell.</summary>
    public bool AddNextPointFromPath(Grid start, Grid next, List<Grid> cells)
    {
        if (!LinkAvailableFromPoint(start, next) || cells.Contains(next)) return false;
        cells.Add(next);
        return true;
    }

    /// <summary>Those ways that are nearest to the destination after so many steps.</summary>
    public static List<List<Grid>> CompareStep(int step, List<List<Grid>> ways, Grid destination)
    {
        int nearest = ways.Select(way => Distance(way[step], destination)).DefaultIfEmpty().Min();
        return ways.FindAll(way => Distance(way[step], destination) == nearest);
    }
}
