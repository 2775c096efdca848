namespace Orvane.Game.Visuals.Widgets.Sizes;

/// <summary>Finds room for the bars of a room's power; they stand still afterwards.</summary>
public sealed class RoomPowerBarContainer : Component
{
    private const float BarWidth = 3;
    private static readonly Vector2 high = new(2, 5), low = new(2, 3);

    public void RefreshCellSize()
    {
        Object.Get<Tiles>()?.Tile = Object.Children.Count > MathF.Floor(MathF.Ceiling(Box.Size.X) / BarWidth) ? low : high;
    }

    protected override void OnEnable()
    {
        if (Object.Get<Tiles>() is not { } tiles) return;
        tiles.Enabled = true;
        RefreshCellSize();
        Run(LayoutOnce.Steps(tiles));
    }
}
