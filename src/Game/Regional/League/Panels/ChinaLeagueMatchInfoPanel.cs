using Orvane.Game.Home.Crew;

namespace Orvane.Game.Regional.League.Panels;

/// <summary>How somebody else does on the ladder. Whoever opens it has fetched their record.</summary>
public sealed class ChinaLeagueMatchInfoPanel : MenuPanel
{
    private Text nameText = null!, rankText = null!;
    private Image headIcon = null!;
    private LeagueGradeBar gradeBar = null!;
    private LeagueStatistics statistics = null!;

    private static ChinaLeagueManager League => ChinaLeagueManager.Instance;

    /// <summary>The counts of the game for points, in place of the ladder's.</summary>
    public void SetBrawlMatchInfo(ChinaLeagueBrawlUserInfoDesign userInfoDesign)
    {
        int place = League.ChinaLeagueBrawlUserInfo?.Ranking ?? 0;
        Show(userInfoDesign.UserName, place, LeagueCounts.Of(userInfoDesign), null);
    }

    protected override void Start()
    {
        if (League.ChinaLeagueHonorRankUserInfo is not { } info) return;
        int place = info.NewRanking > League.ChinaLeagueMainData?.LeagueSetting?.RankItemCount ? 0 : info.NewRanking;
        Show(info.UserInfo?.UserName, place, LeagueCounts.Of(info.UserInfo), info.FirstWinCount);
        gradeBar.Show(info);
        if (CharacterManager.Instance.GetCharacterDesignByID(info.CaptainCharacterDesignId)?.ProfileSprite is { } face) headIcon.SetImageSprite(face, nativeSize: false);
    }

    private void Show(string? name, int place, LeagueCounts counts, int? firstWins)
    {
        nameText.Value = "玩家：<color=#FFBE06>{0}</color>".Translate(name);
        rankText.Value = place < 1 ? "赛事排名：未上榜".Translate() : "赛事排名：第{0}名".Translate(place);
        statistics.Show(counts, firstWins);
    }
}
