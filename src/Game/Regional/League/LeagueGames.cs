namespace Orvane.Game.Regional.League;

/// <summary>What the settings of a game mean for the player now.</summary>
public static class LeagueGames
{
    public static bool HasJoined(this ChinaLeagueDataBase game) => ChinaLeagueManager.Instance.ChinaLeagueMainData is { } data
        && (game.GameType == ChinaLeagueGameType.LeagueGame ? data.LeagueGameJoinState : data.BrawGameJoinState) == 1;

    /// <summary>The brawl is open from its sign-up on.</summary>
    public static bool IsOpenNow(this ChinaLeagueDataBase game) =>
        (game.GameType == ChinaLeagueGameType.LeagueGame ? game.StartTimeDate : game.StartJoinTimeDate) <= My.Now
        && My.Now < game.EndTimeDate;

    /// <summary>The time that the game still takes, in whole days and hours.</summary>
    public static string TimeLeft(this ChinaLeagueDataBase game)
    {
        bool isBrawl = game.GameType == ChinaLeagueGameType.BrawlGame;
        if (isBrawl && My.Now >= game.StartJoinTimeDate && My.Now < game.StartTimeDate)
            return FormatTime("预报名：{0}天", "预报名：{0}天{1}时", game.StartTimeDate - My.Now);
        return My.Now >= game.EndTimeDate || isBrawl && My.Now < game.StartJoinTimeDate
            ? "已结束".Translate() : FormatTime("剩余：{0}天", "剩余：{0}天{1}时", game.EndTimeDate - My.Now);
    }

    private static string FormatTime(string days, string hours, TimeSpan left) =>
        left.Hours < 1 ? days.Translate((int)left.TotalDays) : hours.Translate((int)left.TotalDays, left.Hours);
}
