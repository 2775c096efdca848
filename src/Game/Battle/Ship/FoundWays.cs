using Orvane.Game.Entities.Ship;

namespace Orvane.Game.Battle.Ship;

/// <summary>
/// The ways over a ship that somebody has asked for. Each is looked for
/// once in a battle, and never changes then: who walks one copies it.
/// </summary>
[NoSync]
internal sealed class FoundWays(GridMap map)
{
    /// <summary>The crew of a large ship walk many ways, and long ones. Few battles need more room.</summary>
    private const int RoomForEachCell = 24;

    /// <summary>By the ids of start and destination: the first place of the way among the kept cells, and its length.</summary>
    private readonly Dictionary<(int Start, int Destination), (int First, int Length)> known = new(512);

    /// <summary>All ways, one after the other.</summary>
    private Grid[] cells = new Grid[RoomForEachCell * map.grid.Length];

    private int used;

    /// <summary>The way with both its ends; empty when there is none.</summary>
    public ReadOnlySpan<Grid> Between(Grid start, Grid destination)
    {
        if (!known.TryGetValue((start.ID, destination.ID), out (int First, int Length) way))
            known[(start.ID, destination.ID)] = way = Keep(map.FindPathFromStart(start, destination));
        return cells.AsSpan(way.First, way.Length);
    }

    private (int First, int Length) Keep(ReadOnlySpan<Grid> found)
    {
        int first = used;
        used += found.Length;
        if (used > cells.Length) Array.Resize(ref cells, 2 * used);
        found.CopyTo(cells.AsSpan(first));
        return (first, found.Length);
    }
}
