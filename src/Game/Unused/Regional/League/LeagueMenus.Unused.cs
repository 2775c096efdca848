/*
 * Fetches the battle achievements, then the win achievements, and only then opens the reward panel
 * with the files for both, because the panel reads both lists a single time, in its Start.
 */
using Orvane.Game.Regional.League.Season;

namespace Orvane.Game.Regional.League;

public static partial class LeagueMenus
{
    public static void OpenRewards() =>
        Fetch(ChinaLeagueDataType.RequestChinaLeagueBattleAchievementInfo, 0,
            static () => Fetch(ChinaLeagueDataType.RequestChinaLeagueWinAchievementInfo, 0,
                static () => Open<ChinaLeagueRewardPanel>(FilesOf(
                    League.ChinaLeagueWinAchievementInfo?.InfoList.SelectMany(static win => win.Rewards),
                    League.ChinaLeagueBattleAchievementInfo?.InfoList.SelectMany(static stage => stage.Rewards)))));
}
