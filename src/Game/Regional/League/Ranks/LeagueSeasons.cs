namespace Orvane.Game.Regional.League.Ranks;

/// <summary>
/// The seasons of a ranking. Another one is fetched before its tab is
/// marked, so that the marked one is always the one that is shown.
/// </summary>
public sealed class LeagueSeasons : Component
{
    private ScrollList rankTitleItemTrans = null!;
    private LeagueSeasonTab? shown;

    /// <param name="show">Shows what was fetched.</param>
    public void Show(LeagueSeasonTab[] seasons, ChinaLeagueDataType ranking, Action show)
    {
        rankTitleItemTrans.Show(seasons, season => SelectSeason(season, ranking, show));
        MarkSeason(seasons.FirstOrDefault());
    }

    private void SelectSeason(LeagueSeasonTab season, ChinaLeagueDataType ranking, Action show)
    {
        MarkSeason(shown);
        if (season != shown) LeagueMenus.Fetch(ranking, season.Season, () =>
        {
            if (!this.Exists()) return;
            MarkSeason(season);
            show();
        });
    }

    private void MarkSeason(LeagueSeasonTab? season)
    {
        shown = season;
        rankTitleItemTrans.Chosen = season;
    }
}
