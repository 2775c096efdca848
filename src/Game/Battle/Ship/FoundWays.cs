using Orvane.Game.Entities.Ship;

namespace Orvane.Game.Battle.Ship;

/// <summary>
/// The ways over a ship that somebody has asked for. Each is looked for
/// once in a battle, and never changes then: who walks one copies it.
/// </summary>
internal sealed class FoundWays(GridMap map)
{
    /// <summary>
    /// For each start and destination: the first place of the way among the kept
    /// cells, counted from 1, and its length. 0 before anybody asked for it.
    /// </summary>
    private readonly (int First, int Length)[] known = new (int, int)[map.grid.Length * map.grid.Length];

    /// <summary>All ways, one after the other. Few battles need more room.</summary>
    private Grid[] cells = new Grid[4096];

    private int used;

    /// <summary>The way with both its ends; empty when there is none.</summary>
    public ReadOnlySpan<Grid> Between(Grid start, Grid destination)
    {
        ref (int First, int Length) way = ref known[(start.ID - 1) * map.grid.Length + destination.ID - 1];
        if (way.First == 0) way = Keep(map.FindPathFromStart(start, destination));
        return cells.AsSpan(way.First - 1, way.Length);
    }

    private (int First, int Length) Keep(ReadOnlySpan<Grid> found)
    {
        int first = used;
        used += found.Length;
        if (used > cells.Length) Array.Resize(ref cells, 2 * used);
        found.CopyTo(cells.AsSpan(first));
        return (first + 1, found.Length);
    }
}
