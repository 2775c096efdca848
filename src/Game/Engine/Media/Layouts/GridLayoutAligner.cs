namespace Orvane.Game.Engine.Media.Layouts;

/// <summary>Keeps the columns of a grid in the middle.</summary>
public sealed class GridLayoutAligner : GridAdjuster
{
    public int maxColumnCount = 1;

    /// <summary>Gets the grid's new padding; a grid panel wants to know it.</summary>
    public Action<Insets>? paddingUpdated { get; set; }

    protected override void Fit(Tiles grid, Vector2 room)
    {
        float step = grid.Tile.X + grid.Gap.X;
        int columns = step > 0 ? Math.Clamp((int)MathF.Floor(room.X / step), 1, Math.Max(1, maxColumnCount)) : 1;
        float side = Math.Max(0, MathF.Truncate((room.X - grid.Tile.X * columns - grid.Gap.X * (columns - 1)) / 2));
        grid.Padding = grid.Padding with { Left = side, Right = side };
        paddingUpdated?.Invoke(grid.Padding);
    }
}
