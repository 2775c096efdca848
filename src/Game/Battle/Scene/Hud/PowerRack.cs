using Orvane.Game.Entities;

namespace Orvane.Game.Battle.Scene.Hud;

/// <summary>Units of power above each other, filled from below: those in use, those that could be, and places that are broken.</summary>
public sealed class PowerRack : Component
{
    private static readonly Color spare = new(1, 1, 1, 0.4f), none = new(0, 0, 0, 0);

    private readonly List<Image> cells = [];

    public Template cell = null!;

    public void Build(int count)
    {
        foreach (Image old in cells) old.Object.Destroy();
        cells.Clear();
        for (int i = 0; i < count; i++) cells.Add(cell.Create<Image>(Object));
    }

    /// <summary>A line at a share of the whole, counted from below.</summary>
    public void Mark(float share, Color color)
    {
        if (cells.Count == 0) return;
        Image line = cells[cells.Count - 1 - (int)(cells.Count * share)].Object.AddPart("Mark").Add<Image>();
        line.Color = color;
        line.BlocksPointer = false;
        line.Box.AnchorMin = default;
        line.Box.AnchorMax = new(1, 0);
        line.Box.Extent = new(2, 1);
    }

    public void Fill(int used, int usable, Color color)
    {
        for (int i = 0; i < cells.Count; i++)
        {
            int fromBelow = cells.Count - 1 - i;
            cells[i].Color = fromBelow < used ? color : fromBelow < usable ? spare : none;
        }
    }
}
