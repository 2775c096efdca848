namespace Orvane.Game.Battle.Crew;

/// <summary>The cells of a ship, and the ways of its crew over them.</summary>
public sealed class GridMap(Grid[,] grid)
{
    /// <summary>By column and row.</summary>
    public Grid[,] grid { get; } = grid;

    /// <summary>The ship is drawn mirrored.</summary>
    public bool isFlipped { get; set; }

    /// <summary>Finds out where one can walk. Call it once all rooms stand.</summary>
    public void Initialize(ShipEntity newShipEntity) => Pending.Note();

    /// <summary>The way with both its ends; empty when there is none.</summary>
    public List<Grid> ImproveFromStart(Grid start, Grid destination) => Pending.Noted<List<Grid>>([]);
}
