namespace Orvane.Game.Home.Menus.Rooms;

/// <summary>A value of a room, with a bar if there is something to compare it with.</summary>
public sealed class RoomProfileStat : ListRow<StatLine>
{
    public Text titleText = null!, valueText = null!;
    public SceneObject barFrame = null!, bar = null!;

    public void SetStats(string title, string value, bool showBar, float barValue)
    {
        titleText.Value = title;
        valueText.Value = value;
        barFrame.Active = showBar;
        bar.Box.Scale = new(Math.Clamp(barValue, 0, 1), bar.Box.Scale.Y);
    }

    protected override void Fill(StatLine record) => SetStats(record.Title, record.Words, record.Share != null, record.Share ?? 0);
}
