namespace Orvane.Game.Competition.Starlog;

/// <summary>What a battle has brought the player or cost them.</summary>
internal sealed record StarlogLoot(bool IsGain, int Minerals, int Gas, int Supplies, int Trophies, int Score)
{
    /// <summary>Empty for a gain and a loss at once: in the highest league, a defeat can bring goods and cost trophies.</summary>
    public string Title => Trophies < 0 ? "" : (IsGain ? "YOU WON" : "YOU LOST").Translate() + ":";

    public static StarlogLoot OfAttackerWon(OvBattle battle) =>
        new(IsGain: true, battle.AttackerWinMineralsResult, battle.AttackerWinGasResult,
            battle.AttackerWinSupplyResult, battle.WinTrophyResult, battle.AttackerWinScoreResult);

    public static StarlogLoot OfDefenderWon(OvBattle battle) =>
        new(IsGain: true, battle.DefenderWinMineralsResult, battle.DefenderWinGasResult,
            battle.DefenderWinSupplyResult, battle.LoseTrophyResult, battle.DefenderWinScoreResult);

    public static StarlogLoot OfAttackerLost(OvBattle battle) =>
        new(IsGain: false, battle.AttackerLoseMineralsResult, battle.AttackerLoseGasResult,
            battle.AttackerLoseSupplyResult, battle.LoseTrophyResult, 0);

    public static StarlogLoot OfDefenderLost(OvBattle battle) =>
        new(IsGain: false, battle.DefenderLoseMineralsResult, battle.DefenderLoseGasResult,
            battle.DefenderLoseSupplyResult, battle.WinTrophyResult, 0);

    /// <summary>What the player sees of an amount; null for nothing.</summary>
    public string? Show(int amount) => amount == 0 || amount < 0 && !IsGain ? null
        : IsGain && amount > 0 ? amount.ToAmountString() : $"<color=red>{amount.ToAmountString()}</color>";
}
