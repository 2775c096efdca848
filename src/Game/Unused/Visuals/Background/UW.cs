namespace Orvane.Game.Visuals.Background;

/// <summary>Lets a tiled picture drift in any direction.</summary>
public sealed class UW : Component
{
    /// <summary>Tiles a second, to the left and down.</summary>
    public float ScrollX = 0.5f, ScrollY = 0.5f;

    protected override void Update()
    {
        Object.Get<Image>()?.TileShift -= new Vector2(ScrollX, ScrollY) * Stage.Clock.Delta;
    }
}
