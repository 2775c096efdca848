/*
 * Lists the fighters of a season with their rewards, and the player's own standing below. Start
 * hands LoadRankItem to the season tabs together with the request type, then draws the list and
 * the own row from the ranking that the manager holds. Both read the same property, which each
 * ranking reply replaces, but only the list is drawn again.
 */
using Orvane.Game.Regional.League.Ranks;
using Orvane.Game.Regional.LiveOps.Rewards;

namespace Orvane.Game.Regional.League.Brawl;

/// <summary>Who has the most points, season by season, and below it the player. Whoever opens it has fetched the running one.</summary>
public sealed class ChinaLeagueBrawlRankPanel : MenuPanel
{
    private LeagueSeasons seasons = null!;
    private ScrollList rankItemTrans = null!;
    private SceneObject noRanksText = null!;
    private Text myRankText = null!, myUserNameText = null!, myBrawlScoreText = null!;
    private RewardCells myRankRewardItemTrans = null!;

    private static ChinaLeagueManager League => ChinaLeagueManager.Instance;

    public void LoadRankItem()
    {
        ChinaLeagueBrawlRankInfo info = League.ChinaLeagueBrawlRankInfo ?? new();
        // Without a known date the comparison with null is false, so the scores stay masked.
        bool isFull = My.Now >= League.ChinaLeagueMainData?.BrawlSetting?.StartShowFullScoreDate;
        // The place is the position in the reply, counted from 1; the list isn't sorted here.
        rankItemTrans.Show(info.UserList.Select((user, index) =>
            new BrawlPlace(index + 1, user, GetBrawlRankEndRewardConfig(info, index + 1), isFull)));
        noRanksText.Active = info.UserList.Length == 0;
    }

    public void PointsLogButtonClicked() => LeagueMenus.OpenBrawlLog();

    protected override void Start()
    {
        seasons.Show(LeagueSeasonTab.AllUpTo(League.ChinaLeagueMainData?.BrawlSetting?.Season ?? 0, "本期排行", "第{0}期排行"),
            ChinaLeagueDataType.RequestChinaLeagueBrawlRankInfo, LoadRankItem);
        LoadRankItem();
        // Drawn only once, while the running season is still held; calling it from LoadRankItem
        // would show the player's standing in whichever season was chosen.
        ShowOwn(League.ChinaLeagueBrawlRankInfo ?? new());
    }

    /// <summary>
    /// A place that no reward names exactly gets an empty set.
    /// </summary>
    private static OvResourceGroup[] GetBrawlRankEndRewardConfig(ChinaLeagueBrawlRankInfo info, int place) =>
        Array.Find(info.RewardConfigList, reward => reward.Ranking == place)?.Rewards ?? [];

    /// <summary>The running season, whatever the list shows.</summary>
    private void ShowOwn(ChinaLeagueBrawlRankInfo info)
    {
        myRankText.Value = "我的排名：{0}".Translate(info.MyRanking == 0 ? "未上榜".Translate() : "第{0}名".Translate(info.MyRanking));
        myUserNameText.Value = My.User.Name.WithoutMarks();
        myBrawlScoreText.Value = ChinaLeagueBrawlRankItem.DescribeScore(info.MyBrawlScore, isFull: true);
        myRankRewardItemTrans.Show(GetBrawlRankEndRewardConfig(info, info.MyRanking));
    }
}
