/*
 * Turns a fighter's counters into lines of text, for attack, defence and draws. One Show counts
 * the arenas won from their records and hands the number to the other, which writes all the lines;
 * Rate words the two percentages.
 */
namespace Orvane.Game.Regional.League.Season;

/// <summary>What a captain's battles in the league come to, line by line.</summary>
public sealed class LeagueStatistics : Component
{
    private Text totalChallengesText = null!, gamesDrawnText = null!, totalDefensesText = null!, defenseWinRateText = null!,
        challengeVictoryTimesText = null!, challengeWinRateText = null!, defensiveVictoriesText = null!, winTimesText = null!,
        defenseFailuresTimesText = null!, challengeFailTimesText = null!;

    /// <summary>With the arenas where they have won, whether or not they took the reward.</summary>
    public void Show(LeagueFighter? fighter, ChinaLeagueWinAchievementDesign[] wins) =>
        Show(fighter, wins.Count(static win => win.State is LeagueAchievement.Waiting or LeagueAchievement.Taken));

    /// <param name="firstWins">Arenas where they have won; none in a game without arenas.</param>
    public void Show(LeagueFighter? fighter, int? firstWins = null)
    {
        // Without a fighter each counter is 0, so the lines show zeros and both rates take their
        // fixed 0% text.
        int attacks = fighter?.AttackCount ?? 0;
        int won = fighter?.AttackWinCount ?? 0;
        int defences = fighter?.DefendCount ?? 0;
        int held = fighter?.DefendWinCount ?? 0;
        totalChallengesText.Value = "总 挑 战 次 数：{0}".Translate(attacks);
        challengeVictoryTimesText.Value = "挑战胜利次数：{0}".Translate(won);
        challengeFailTimesText.Value = "挑战失败次数：{0}".Translate(attacks - won);
        challengeWinRateText.Value = Rate("挑战胜率：0%", "挑战胜率：{0:F2}%", won, attacks);
        totalDefensesText.Value = "总 防 御 次 数：{0}".Translate(defences);
        defensiveVictoriesText.Value = "防御胜利次数：{0}".Translate(held);
        defenseFailuresTimesText.Value = "防御失败次数：{0}".Translate(defences - held);
        defenseWinRateText.Value = Rate("防御胜率：0%", "防御胜率：{0:F2}%", held, defences);
        gamesDrawnText.Value = "平局次数：{0}".Translate((fighter?.AttackDrawCount ?? 0) + (fighter?.DefendDrawCount ?? 0));
        // Null and 0 differ here: null empties the line, while 0 still shows a count of zero.
        winTimesText.Value = firstWins is { } arenas ? "首胜场次：{0}".Translate(arenas) : "";
    }

    /// <summary>
    /// The fixed text also keeps a total of 0 out of the division. Multiplying by 100.0 makes it a
    /// floating-point division: 1 win of 3 gives 33.33, where whole numbers would give 33.
    /// </summary>
    private static string Rate(string none, string some, int wins, int all) =>
        wins < 1 || all < 1 ? none.Translate() : some.Translate(wins * 100.0 / all);
}
