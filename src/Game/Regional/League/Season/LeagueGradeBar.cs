namespace Orvane.Game.Regional.League.Season;

/// <summary>What somebody is called in the league, and how far the next name is.</summary>
public sealed class LeagueGradeBar : Component
{
    /// <summary>The pictures of the grades, from the lowest on.</summary>
    private static readonly string[] icons = ["bronze", "silver", "gold", "gold-ribbon", "comet", "orvane"];

    private Image currentRankIcon = null!, currentRankProgressSlider = null!;
    private Text currentRankProgressText = null!, currentRankName = null!;

    public void Show(ChinaLeagueMainInfo info)
    {
        int icon = Math.Clamp(info.Grade?.IconId ?? 1, 1, icons.Length);
        currentRankIcon.Sprite = Stage.Sprites.Find($"ui/medal/{icons[icon - 1]}");
        currentRankName.Value = info.Grade?.GradeName ?? "";
        currentRankProgressText.Value = $"{info.CurrentGradePoint}/{info.NextGradeNeedPoint}";
        currentRankProgressSlider.FillAmount = info.NextGradeNeedPoint < 1 ? 1 : (float)info.CurrentGradePoint / info.NextGradeNeedPoint;
    }
}
