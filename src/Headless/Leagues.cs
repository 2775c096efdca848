using Orvane.Game.Regional.League;
using Orvane.Model.Shared.Enums;

namespace Orvane.Headless;

/// <summary>The regional league, for players of a regional server.</summary>
public static class Leagues
{
    private const int StarDiamond = 61, SomeDiamonds = 50;

    private static readonly ChinaLeagueDataType[] shown =
    [
        ChinaLeagueDataType.RequestChinaLeagueMainInfo, ChinaLeagueDataType.RequestChinaLeagueRankInfo, ChinaLeagueDataType.RequestChinaLeagueBattleAchievementInfo,
        ChinaLeagueDataType.RequestChinaLeagueWinAchievementInfo, ChinaLeagueDataType.RequestChinaLeagueShopInfo, ChinaLeagueDataType.RequestChinaLeagueHonorRankInfo,
        ChinaLeagueDataType.RequestChinaLeagueBrawlUserInfo, ChinaLeagueDataType.RequestChinaLeagueBrawlRankInfo, ChinaLeagueDataType.RequestChinaLeagueUserInfo,
        ChinaLeagueDataType.RequestChinaLeagueBrawlPointChangeRecordInfo,
    ];

    /// <summary>The player has joined both games, with some diamonds in the purse, and the game knows all that the league's panels show.</summary>
    public static Player JoinLeague(this Player player, Bench game)
    {
        player.See(static owner => owner.Receive(new(CurrencyType.Item, SomeDiamonds) { resourceId = StarDiamond }, true));
        Ask(ChinaLeagueDataType.ChinaLeagueMainData, "0");
        foreach (string gameType in (string[])["1", "2"]) Ask(ChinaLeagueDataType.RequestChinaLeagueJoinLeagueGame, gameType);
        foreach (ChinaLeagueDataType type in shown) Ask(type, "0");
        Ask(ChinaLeagueDataType.RequestChinaLeagueHonorRankUserInfo, "7");
        return player;

        void Ask(ChinaLeagueDataType type, string argument)
        {
            game.Game.Do(() => ChinaLeagueManager.Instance.RequestChinaLeagueInfo(type, null, argument, true));
            game.Settle();
        }
    }
}
