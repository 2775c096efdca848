/*
 * Numbers the requests to the league's services. ChinaLeagueManager uses each number as an index
 * into its table of paths, so a new member needs the next number and a path at the same position
 * there. The manager's TakeIn also needs a case for it, or else its reply counts as unreadable.
 */
namespace Orvane.Game.Regional.League;

/// <summary>What the game asks the league's services.</summary>
public enum ChinaLeagueDataType
{
    ChinaLeagueMainData = 0,
    RequestChinaLeagueMainInfo = 1,
    RequestChinaLeagueRankInfo = 2,
    RequestChinaLeagueBuyChallengePoint = 3,
    RequestChinaLeagueJoinLeagueGame = 4,
    RequestChinaLeagueBattleAchievementInfo = 5,
    RequestChinaLeagueBattleAchievementReward = 6,
    RequestChinaLeagueWinAchievementInfo = 7,
    RequestChinaLeagueWinAchievementReward = 8,
    RequestChinaLeagueShopInfo = 9,
    RequestChinaLeagueShopBuy = 10,
    RequestChinaLeagueLoginGetChallengePoint = 11,
    RequestChinaLeagueBuyElectricArc = 12,
    RequestChinaLeagueGetCurrencyInfo = 13,
    RequestChinaLeagueInRankTimeReward = 14,
    RequestChinaLeagueHonorRankInfo = 15,
    RequestChinaLeagueHonorRankUserInfo = 16,
    RequestChinaLeagueBrawlUserInfo = 17,
    RequestChinaLeagueBrawlRankInfo = 18,
    RequestChinaLeagueBrawlRebornInfo = 19,
    RequestChinaLeagueUserInfo = 20,
    RequestChinaLeagueBrawlPointChangeRecordInfo = 21,
}
