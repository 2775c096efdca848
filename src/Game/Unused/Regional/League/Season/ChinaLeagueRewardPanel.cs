/*
 * Fills the reward panel once, in Start, from what the league manager holds at that moment. Lists
 * that are absent count as empty and absent main info as a new one, so the parts still get
 * something to show.
 */
namespace Orvane.Game.Regional.League.Season;

/// <summary>The player's record on the ladder, and the rewards along the way. Whoever opens it has fetched both lists.</summary>
public sealed class ChinaLeagueRewardPanel : MenuPanel
{
    private Text rankText = null!;
    private LeagueGradeBar gradeBar = null!;
    private LeagueStatistics statistics = null!;
    private LeagueStages stages = null!;
    private LeagueWins wins = null!;

    private static ChinaLeagueManager League => ChinaLeagueManager.Instance;

    protected override void Start()
    {
        ChinaLeagueMainInfo info = League.ChinaLeagueMainInfo ?? new();
        ChinaLeagueWinAchievementDesign[] won = League.ChinaLeagueWinAchievementInfo?.InfoList ?? [];
        // With a RankItemCount of 100, rank 101 is written as unlisted and rank 100 with its
        // number. Without settings the comparison with null is false, so the number is written.
        rankText.Value = info.NewRanking > League.ChinaLeagueMainData?.LeagueSetting?.RankItemCount
            ? "擂台名次：未上榜".Translate() : "擂台名次：第{0}擂台第一名".Translate(info.NewRanking);
        gradeBar.Show(info);
        statistics.Show(info.UserInfo, won);
        stages.Show(League.ChinaLeagueBattleAchievementInfo?.InfoList ?? [], info.UserInfo?.AttackCount ?? 0);
        wins.Show(won, isRunning: true);
    }
}
