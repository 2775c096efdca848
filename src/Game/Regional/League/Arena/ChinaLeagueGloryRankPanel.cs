/*
 * Lists the leading captain of each arena for the season whose tab is chosen. Start hands
 * LoadRankItem to the tabs as their callback and also calls it directly, because the running
 * season is already in the manager.
 */
using Orvane.Game.Regional.League.Ranks;

namespace Orvane.Game.Regional.League.Arena;

/// <summary>Who has the most honor in each arena, season by season. Whoever opens it has fetched the running one.</summary>
public sealed class ChinaLeagueGloryRankPanel : MenuPanel
{
    private LeagueSeasons seasons = null!;
    private ScrollList rankItemTrans = null!;
    private SceneObject noRanksText = null!;

    private static ChinaLeagueManager League => ChinaLeagueManager.Instance;

    public void LoadRankItem()
    {
        // Sorted by arena. A missing answer counts as an empty list and shows the note.
        ChinaLeagueHonorRankDesign[] places = [.. (League.ChinaLeagueHonorRankInfo?.RankList ?? []).OrderBy(static place => place.Area)];
        rankItemTrans.Show(places, static place => LeagueMenus.OpenMatchInfo(place.UserId));
        noRanksText.Active = places.Length == 0;
    }

    protected override void Start()
    {
        int season = League.ChinaLeagueMainData?.LeagueSetting?.Season ?? 0;
        seasons.Show(LeagueSeasonTab.AllUpTo(season, "本期擂台总榜", "第{0}期擂台总榜"),
            ChinaLeagueDataType.RequestChinaLeagueHonorRankInfo, LoadRankItem);
        LoadRankItem();
    }
}
