namespace Orvane.Game.Engine.Media.Layouts;

/// <summary>Which length of the other object decides.</summary>
public enum AdaptiveType { Width, Height, Mixed }

/// <summary>Gives a grid square cells, of which so many fit into another object.</summary>
public sealed class ChinaGridLayoutGroup : GridAdjuster
{
    /// <summary>Otherwise the cells stay as they are.</summary>
    public bool parentAdaptive;

    public AdaptiveType aType;

    /// <summary>Taken off the other object's lengths.</summary>
    public int offsetW, offsetH;

    /// <summary>How many cells stand side by side, and one above the other.</summary>
    public int childCountW = 1, childCountH = 1;

    /// <summary>The gaps are a tenth of the cells.</summary>
    public void ResizeGrid(Vector2 newGridSize)
    {
        gridLayoutGroup!.Tile = newGridSize;
        gridLayoutGroup.Gap = newGridSize / 10;
    }

    protected override void Fit(Tiles grid, Vector2 room)
    {
        if (!parentAdaptive) return;
        float byWidth = (room.X - offsetW) / Math.Max(1, childCountW);
        float byHeight = (room.Y - offsetH) / Math.Max(1, childCountH);
        grid.Tile = new(aType switch
        {
            AdaptiveType.Width => byWidth,
            AdaptiveType.Height => byHeight,
            _ => Math.Min(byWidth, byHeight),
        });
    }
}
