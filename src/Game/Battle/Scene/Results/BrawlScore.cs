using System.Globalization;
using Orvane.Game.Regional.League;
using Orvane.Model.Rules.Competition;

namespace Orvane.Game.Battle.Scene.Results;

/// <summary>The points that a brawl is about.</summary>
internal static class BrawlScore
{
    private const string Won = "挑战 <color=#AA8800>{0}</color> 成功     获得 <color=#FFFF00>{1}</color> 积分        当前积分： <color=#FFFF00>{2}</color>",
        Lost = "挑战 <color=#AA8800>{0}</color> 失败     扣除 <color=#FFFF00>{1}</color> 积分        当前积分： <color=#FFFF00>{2}</color>";

    private static ChinaLeagueBrawlUserInfoDesign? Own => ChinaLeagueManager.Instance.ChinaLeagueBrawlUserInfo?.UserInfo;

    /// <summary>Once, after a fight of the player's own: whoever watches it again changes nothing.</summary>
    public static void Book(OvBattle battle, OutcomeType outcome)
    {
        if (battle.BattleType != BattleType.NewLeagueBrawl || Own is not { } own) return;
        BrawlRules.LimitLoss(battle, outcome, own.BrawlScore);
        own.BrawlScore += BrawlRules.ScoresOf(battle, outcome).Attacker;
        own.AttackCount++;
    }

    /// <summary>
    /// Null for any other battle, for a draw, for whoever was attacked, while the player's points aren't known, and for a victory that is
    /// only watched: it brings no points again.
    /// </summary>
    public static string? Describe(BattleEnd end)
    {
        if (end.Battle.BattleType != BattleType.NewLeagueBrawl || end.Outcome == OutcomeType.Draw || end.IsDefender
            || end is { IsReplay: true, Outcome: OutcomeType.AttackerWon } || Own is not { } own) return null;
        int points = BrawlRules.ScoresOf(end.Battle, end.Outcome).Attacker;
        return string.Format(CultureInfo.InvariantCulture, (points > 0 ? Won : Lost).Translate(),
            end.Battle.DefendingShipName.WithoutMarks(), Math.Abs(points), own.BrawlScore);
    }
}
