namespace Orvane.Game.Battle.Scene.Effects;

/// <summary>A row of bars that grows to the left.</summary>
public sealed class RoomHealthBar : Component
{
    /// <summary>The number of the last bar, counted from 0.</summary>
    public int numberOfBars;

    public int barWidth, barHeight, barSpacing;
    public string sortingLayerName = SortingLayers.Default;
    public Sprite? barSprite;

    public void UpdateBars()
    {
        while (Object.Children.Count <= numberOfBars) Stage.Create("bar", Object).Add<Image>();
        for (int i = 0; i < Object.Children.Count; i++)
        {
            Image bar = Object.Children[i].Get<Image>()!;
            bar.Object.Active = i <= numberOfBars;
            bar.Sprite = barSprite;
            bar.SortingLayer = sortingLayerName;
            bar.Box.Size = new(barWidth, barHeight);
            bar.Box.Position = new(-i * (barWidth + barSpacing), 0);
        }
    }

    protected override void Awake() => UpdateBars();
}
