using Orvane.Model.Records.League.Brawl;
using System.Globalization;
using Orvane.Model.Records.Battle;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Rules.Competition;

/// <summary>The league's game for points.</summary>
public static class BrawlRules
{
    /// <summary>Whoever has no points left has nothing to put up.</summary>
    public static bool IsOut(int score) => score < 1;

    /// <param name="times">So often the player has come back in this season.</param>
    public static bool CanComeBack(this ChinaLeagueBrawlData brawl, int times) => times < brawl.MaxRebornTimes;

    public static (int Attacker, int Defender) ScoresOf(OvBattle battle) => ScoresOf(battle, battle.OutcomeType);

    /// <summary>What an end brings the attacker and the defender. To flee is to lose; a defender risks nothing.</summary>
    public static (int Attacker, int Defender) ScoresOf(OvBattle battle, OutcomeType outcome) =>
        !int.TryParse(battle.AdventureXml, CultureInfo.InvariantCulture, out int stake) ? (0, 0) : outcome switch
        {
            OutcomeType.AttackerWon => (stake, 0),
            OutcomeType.Draw => (0, 0),
            _ => (-stake, stake),
        };

    /// <summary>Attackers lose no more points than they have. From then on the battle tells what they have really lost.</summary>
    public static void LimitLoss(OvBattle battle, OutcomeType outcome, int score)
    {
        if (ScoresOf(battle, outcome).Attacker < -score) battle.AdventureXml = $"{score}";
    }
}
