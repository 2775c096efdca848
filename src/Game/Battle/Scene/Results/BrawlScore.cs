using System.Globalization;
using Orvane.Game.Regional.League;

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
        if (battle.BattleType != BattleType.NewLeagueBrawl || Own is not { } own || outcome is not (OutcomeType.AttackerWon or OutcomeType.DefenderWon)) return;
        own.BrawlScore += outcome == OutcomeType.AttackerWon ? PointsOf(battle) : -PointsOf(battle);
        own.AttackCount++;
    }

    /// <summary>None for any other battle.</summary>
    public static string? Tell(BattleEnd end) => end.Battle.BattleType != BattleType.NewLeagueBrawl || end.Outcome is not (OutcomeType.AttackerWon or OutcomeType.DefenderWon) ? null
        : string.Format(CultureInfo.InvariantCulture, (end.Outcome == OutcomeType.AttackerWon ? Won : Lost).Translate(), end.Battle.DefendingShipName, PointsOf(end.Battle), Own?.BrawlScore ?? 0);

    private static int PointsOf(OvBattle battle) => int.TryParse(battle.AdventureXml, CultureInfo.InvariantCulture, out int points) ? points : 0;
}
