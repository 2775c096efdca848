namespace Orvane.Game.Entities.Ship;

public sealed partial class GridMap
{
    /// <summary>The way with both its ends; empty when there is none.</summary>
    public List<Grid> ImproveFromStart(Grid start, Grid destination) => [.. FindPathFromStart(start, destination)];
}
