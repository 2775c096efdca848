namespace Orvane.Game.Adventure.Missions;

/// <summary>A mission that can be played from home, and how often today.</summary>
public sealed class MissionRow : ListRow<MissionDesign>
{
    /// <summary>What lasts longer has no end that anybody would wait for.</summary>
    private static readonly TimeSpan longest = TimeSpan.FromDays(3650);

    /// <summary>The title of what can be played again.</summary>
    private static readonly Color repeatable = new(0.4f, 0.7372549f, 0.91764706f);

    public Text titleText = null!, descriptionText = null!, timeText = null!;
    public Image frame = null!, place = null!;
    public SceneObject attemptsPanel = null!;
    public Template attemptsBoxTemplate = null!;

    protected override void Start() => Follow(() => Record.AvailableTo - My.Now is var left && left < longest
        ? SharedManager.Instance.ConvertTimeToString((int)left.TotalSeconds) : "", left => timeText.Value = left);

    protected override void Fill(MissionDesign record)
    {
        frame.SetImageSprite(SpriteManager.GetSpriteByKey(record.IsForMembers ? "SpecialMissionDialogBox"
            : record.IsSinglePlay ? "pveMissionDialogOrange" : "pveMissionDialog"), nativeSize: false, ImageMode.Sliced);
        // Whoever misses one of these has to wait.
        frame.Color = record.AvailableEveryXDays > 1 ? ColorHelper.Red : Color.White;
        place.ShowAny(record.BackgroundSprite);
        titleText.Value = record.MissionTitle;
        descriptionText.Value = record.MissionDescription;
        titleText.Color = !record.HasValidAttempts() ? ColorHelper.GetColor(ColorHelper.ColorPresets.LightGray)
            : record.IsSinglePlay ? Color.White : repeatable;
        attemptsBoxTemplate.Fill(attemptsPanel, Enumerable.Range(0, record.IsSinglePlay ? 0 : record.MaxAttemptsPerDay),
            (Image box, int place) =>
                box.SetPicture(SpriteManager.GetSpriteByKey(place < record.Attempts ? "MissionProgressFilled" : "MissionProgressEmpty")));
    }
}
