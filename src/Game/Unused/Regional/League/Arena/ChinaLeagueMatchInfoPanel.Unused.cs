namespace Orvane.Game.Regional.League.Arena;

public sealed partial class ChinaLeagueMatchInfoPanel
{
    /// <summary>Shows somebody's matches in the game for points. Grades come from the ladder alone.</summary>
    public void SetBrawlMatchInfo(ChinaLeagueBrawlUserInfoDesign userInfoDesign)
    {
        if (League.ChinaLeagueHonorRankUserInfo is { } info)
            Show(info, userInfoDesign.UserName, League.ChinaLeagueBrawlUserInfo?.Ranking ?? 0);
        statistics.Show(userInfoDesign);
    }
}
