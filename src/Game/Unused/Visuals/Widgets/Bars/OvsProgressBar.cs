namespace Orvane.Game.Visuals.Widgets.Bars;

/// <summary>A bar of blocks within a picture. It shows a share, or how many are lost.</summary>
public sealed class OvsProgressBar : Component
{
    /// <summary>A picture for one block.</summary>
    public Template block = null!;

    /// <summary>How many blocks.</summary>
    public int value;

    public float marginLeft, marginRight, marginTop, marginBottom, spacing;

    /// <summary>The filled part: from 0 to 1, or a number of blocks.</summary>
    public float percent;

    /// <summary>What <see cref="percent"/> holds is a number.</summary>
    public bool count;

    public Color LossColor { get; set; } = Color.Black;
    public Color ShowColor { get; set; } = Color.White;
    public List<Image> blocks { get; private set; } = [];

    public void Refresh()
    {
        Vector2 size = Box.Size;
        float width = (size.X - marginLeft - marginRight - spacing * (value - 1)) / Math.Max(1, value);
        blocks = block.Fill(Object, Enumerable.Range(0, value), (Image picture, int place) =>
        {
            picture.Box.Size = new(width, size.Y - marginBottom - marginTop);
            picture.Box.Position = new(marginLeft - size.X / 2 + width / 2 + place * (width + spacing), 0);
            picture.Order = 1 + (Object.Get<Image>()?.Order ?? 0);
            picture.Color = ShowColor;
        });
        if (count) SetCount((int)percent);
        else SetPercentage(percent);
    }

    /// <summary>How many of the first blocks are lost.</summary>
    public void SetCount(int lost)
    {
        percent = lost;
        foreach (Image picture in blocks.Take(lost)) picture.Color = LossColor;
    }

    /// <summary>The block at the end of the share is faint by what it lacks.</summary>
    public void SetPercentage(float share)
    {
        float shown = Math.Clamp(share, 0, 1) * value;
        int last = (int)shown;
        if (last < blocks.Count) blocks[last].Color = blocks[last].Color with { A = shown - last };
        foreach (Image picture in blocks.Skip(last + 1)) picture.Color = LossColor;
    }

    public void UpdateWithValue(int newValue)
    {
        value = newValue;
        Refresh();
    }

    public void UpdateProgressBar() => Refresh();

    protected override void Start()
    {
        if (value > 0) Refresh();
    }
}
