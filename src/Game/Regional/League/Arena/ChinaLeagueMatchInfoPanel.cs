/*
 * Shows another captain's place, grade and statistics in the league. ShowMenu fills the panel from
 * the manager before it opens, so the captain must have been fetched by then. SetMatchInfo can
 * also be called alone to fill it again.
 */
using Orvane.Game.Home.Crew;
using Orvane.Game.Regional.League.Season;

namespace Orvane.Game.Regional.League.Arena;

/// <summary>How a captain from a ranking does in the league. Whoever opens it has fetched them.</summary>
public sealed partial class ChinaLeagueMatchInfoPanel : MenuPanel
{
    private Text nameText = null!, rankText = null!;
    private Image headIcon = null!;
    private LeagueGradeBar gradeBar = null!;
    private LeagueStatistics statistics = null!;

    private static ChinaLeagueManager League => ChinaLeagueManager.Instance;

    public override void ShowMenu()
    {
        SetMatchInfo();
        base.ShowMenu();
    }

    public void SetMatchInfo()
    {
        // Without a fetched captain the panel keeps what it showed before.
        if (League.ChinaLeagueHonorRankUserInfo is not { } info) return;
        // Of 100 ranked places, 100 stays 100 but 101 becomes 0, which Show words as unranked. So
        // does a missing setting, since a comparison with null is false.
        Show(info, info.UserInfo?.UserName,
            info.NewRanking <= League.ChinaLeagueMainData?.LeagueSetting?.RankItemCount ? info.NewRanking : 0);
        statistics.Show(info.UserInfo, info.FirstWinCount);
    }

    /// <param name="place">0 outside the ranks.</param>
    private void Show(ChinaLeagueMainInfo info, string? name, int place)
    {
        nameText.Value = "玩家：<color=#FFBE06>{0}</color>".Translate(name?.WithoutMarks());
        rankText.Value = place == 0 ? "赛事排名：未上榜".Translate() : "赛事排名：第{0}名".Translate(place);
        gradeBar.Show(info);
        // The portrait changes only if the character and its picture are found.
        if (CharacterManager.Instance.GetCharacterDesignByID(info.CaptainCharacterDesignId)?.ProfileSprite is { } head)
            headIcon.SetPicture(head);
    }
}
