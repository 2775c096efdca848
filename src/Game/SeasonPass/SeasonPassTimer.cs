namespace Orvane.Game.SeasonPass;

/// <summary>Counts down to the end of the season, on a text.</summary>
public sealed class SeasonPassTimer : Component
{
    protected override void Start()
    {
        Text timerText = Object.Get<Text>()!;
        Follow(static () =>
            SeasonManager.Instance.CurrentActiveSeasonDesign is { } season
                ? (int)(season.EndDate - My.Now).TotalSeconds : 0,
            left => timerText.Value = left > 0 ? SharedManager.Instance.ConvertTimeToString(left) : "Expired".Translate());
    }
}
