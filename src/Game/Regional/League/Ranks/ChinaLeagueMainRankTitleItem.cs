namespace Orvane.Game.Regional.League.Ranks;

/// <summary>A season that a ranking can show. The list picks it.</summary>
public sealed class ChinaLeagueMainRankTitleItem : ListRow<LeagueSeasonTab>
{
    private Text titleText = null!;

    protected override void Fill(LeagueSeasonTab season) => titleText.Value = season.Title;
}

public sealed record LeagueSeasonTab(int Season, string Title)
{
    private const int LastOfYear = 12;

    /// <summary>The running season and all of its year before it, the latest first. January still shows the last one of December.</summary>
    public static IEnumerable<int> Numbers(int season) =>
        season == 1 ? [season, LastOfYear] : Enumerable.Range(1, Math.Max(0, season)).Reverse();

    /// <summary>The running season first, then all before it.</summary>
    /// <param name="running">What the running one is called.</param>
    /// <param name="past">The same for others: {0} is the season's number in the region's words, {1} for all who count in digits.</param>
    public static LeagueSeasonTab[] AllUpTo(int season, string running, string past) =>
        [.. Numbers(season)
            .Select(number =>
                new LeagueSeasonTab(number,
                    number == season ? running.Translate() : past.Translate(ChinaLeagueManager.Instance.NumberToChinese(number), number)))];
}
