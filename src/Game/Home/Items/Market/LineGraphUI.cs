namespace Orvane.Game.Home.Items.Market;

/// <summary>A line through values that follow each other, between the lowest and the highest of them.</summary>
public sealed class LineGraphUI : Component
{
    public Text titleText = null!, maximumText = null!, minimumText = null!, xAxisText = null!;
    public Image icon = null!;
    public Polyline line = null!;

    public void UpdateGuide(int min, int max, string xLabel, string titleLabel, SpriteDesign? sprite)
    {
        titleText.Value = titleLabel;
        minimumText.Value = min.ToWholeString();
        maximumText.Value = max.ToWholeString();
        xAxisText.Value = xLabel;
        icon.SetImageSprite(sprite);
    }

    /// <summary>Without any change it is a flat line at half the height.</summary>
    public void GenerateGraph(IReadOnlyList<int> values)
    {
        double min = values.Min();
        double range = values.Max() - min;
        Rect area = line.Box.Rect;
        line.Points = [.. values.Select((value, i) => new Vector2(
            area.X + area.Width * i / Math.Max(1, values.Count - 1),
            area.Y + area.Height * (range > 0 ? (float)((value - min) / range) : 0.5f)))];
    }
}
