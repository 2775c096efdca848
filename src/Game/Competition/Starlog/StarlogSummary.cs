using Orvane.Game.Battle.Service;

namespace Orvane.Game.Competition.Starlog;

/// <summary>How a past battle went for the player, in a sentence.</summary>
/// <param name="Loot">Null when neither side took anything.</param>
/// <param name="Badge">The key of the sign of a challenge's battle; null for any other.</param>
internal sealed record StarlogSummary(string Sentence, StarlogLoot? Loot = null, string? Badge = null)
{
    /// <summary>While a battle is looked into, the game's own word counts.</summary>
    public static OutcomeType OutcomeOf(OvBattle battle) =>
        battle.OutcomeType == OutcomeType.Reviewing ? battle.ClientOutcomeType : battle.OutcomeType;

    public static StarlogSummary Of(OvBattle battle, bool hasDefeatWins)
    {
        OutcomeType outcome = OutcomeOf(battle);
        bool attacked = battle.IsOwnAttack;
        bool isRevenge = battle.BattleType == BattleType.PVPRevenge;
        if (outcome is OutcomeType.Processing or OutcomeType.WaitingForResultToFinalse)
            return new("Battle is being processed...".Translate());
        string other = attacked ? Defender(battle) : Attacker(battle);
        string deed = (isRevenge ? "Revenge" : "Attack").Translate();
        if (battle.ChallengeDesign != null) return OfChallenge(outcome, attacked, other);

        StarlogLoot? asIfWon = hasDefeatWins && attacked ? StarlogLoot.OfAttackerWon(battle) : null;
        return (outcome, attacked, isRevenge) switch
        {
            (OutcomeType.AttackerWon, true, _) =>
                new("{0} {1} on {2}".Translate(Lime("SUCCESSFUL"), deed, other), StarlogLoot.OfAttackerWon(battle)),
            (OutcomeType.AttackerWon, false, true) =>
                new("{0} {1} by {2}".Translate(Red("SUFFERED"), deed, other), StarlogLoot.OfDefenderLost(battle)),
            (OutcomeType.AttackerWon, false, false) =>
                new("{0} Defense against {1}".Translate(Red("FAILED"), other), StarlogLoot.OfDefenderLost(battle)),
            (OutcomeType.DefenderWon, true, _) =>
                new("{0} {1} on {2}".Translate(Red("FAILED"), deed, other), asIfWon ?? StarlogLoot.OfAttackerLost(battle)),
            (OutcomeType.DefenderWon, false, true) =>
                new("{0} {1} by {2}".Translate(Lime("PREVENTED"), deed, other), StarlogLoot.OfDefenderWon(battle)),
            (OutcomeType.DefenderWon, false, false) =>
                new("{0} Defense against {1}".Translate(Lime("SUCCESSFUL"), other), StarlogLoot.OfDefenderWon(battle)),
            (OutcomeType.AttackerRetreated, true, _) => new("{0} from {1}".Translate(Yellow("RETREATED"), other), asIfWon),
            (OutcomeType.AttackerRetreated, false, _) => new("{0} {1} by {2}".Translate(Yellow("REPELLED"), deed, other), asIfWon),
            (OutcomeType.Draw, true, true) => new("{0} {1} on {2}".Translate(Red("FAILED"), deed, other), asIfWon),
            (OutcomeType.Draw, false, true) => new("{0} {1} by {2}".Translate(Yellow("REPELLED"), deed, other), asIfWon),
            (OutcomeType.Draw, _, _) => new("{0} against {1}".Translate(Yellow("DRAW"), other), asIfWon),
            _ => new("{0} against {1}".Translate(Yellow($"{outcome}"), other)),
        };
    }

    private static StarlogSummary OfChallenge(OutcomeType outcome, bool attacked, string other)
    {
        (string word, string badge) = (outcome, attacked) switch
        {
            (OutcomeType.AttackerWon, true) or (OutcomeType.DefenderWon, false) => (Lime("WON"), "AI_Battle_Victory"),
            (OutcomeType.AttackerWon, false) or (OutcomeType.DefenderWon, true) => (Red("LOST"), "AI_Battle_Defeat"),
            _ => (Yellow("DRAW"), "AI_Battle_Draw"),
        };
        return new("{0} against {1}".Translate(word, other), Badge: badge);
    }

    private static string Attacker(OvBattle battle) =>
        DescribeCaptain(battle.AttackingShipName, battle.AttackingOvShip, battle.AttackingAllianceName);

    private static string Defender(OvBattle battle) => DescribeCaptain(
        battle.BattleType is BattleType.PVE or BattleType.Mission && battle.DefendingOvUser is { } captain
            ? captain.Name : battle.DefendingShipName,
        battle.DefendingOvShip, battle.DefendingAllianceName);

    /// <summary>Players choose these names: none of them may color the rest.</summary>
    private static string DescribeCaptain(string name, OvShip? ship, string fleet)
    {
        string known = string.IsNullOrWhiteSpace(name) ? ship?.ShipDesign?.ShipDesignName ?? "???" : name;
        string label = $"<color=white>{known.WithoutMarks()}</color>";
        return string.IsNullOrWhiteSpace(fleet) ? label : $"{label} <color=white>(<color=yellow>{fleet.WithoutMarks()}</color>)</color>";
    }

    private static string Lime(string word) => $"<color=lime>{word.Translate()}</color>";
    private static string Red(string word) => $"<color=red>{word.Translate()}</color>";
    private static string Yellow(string word) => $"<color=yellow>{word.Translate()}</color>";
}
