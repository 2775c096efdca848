namespace Orvane.Game.Regional.League.Ranks;

/// <summary>A season that a ranking can show. The list picks it.</summary>
public sealed class ChinaLeagueMainRankTitleItem : ListRow<LeagueSeasonTab>
{
    private Text titleText = null!;

    protected override void Fill(LeagueSeasonTab season) => titleText.Value = season.Title;
}

public sealed record LeagueSeasonTab(int Season, string Title)
{
    /// <summary>The running season first, then all before it.</summary>
    /// <param name="running">What the running one is called.</param>
    /// <param name="past">The same for others: {0} is the season's number in the region's words, {1} for all who count in digits.</param>
    public static LeagueSeasonTab[] AllUpTo(int season, string running, string past) =>
        [.. Enumerable.Range(1, season).Reverse()
            .Select(number =>
                new LeagueSeasonTab(number,
                    number == season ? running.Translate() : past.Translate(ChinaLeagueManager.Instance.NumberToChinese(number), number)))];
}
