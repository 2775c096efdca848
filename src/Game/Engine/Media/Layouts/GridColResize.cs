namespace Orvane.Game.Engine.Media.Layouts;

/// <summary>Shares another object's width among the columns of a grid.</summary>
public sealed class GridColResize : GridAdjuster
{
    protected override void Fit(Tiles grid, Vector2 room) => grid.Tile = room with { X = room.X / Math.Max(1, grid.Count) };
}
