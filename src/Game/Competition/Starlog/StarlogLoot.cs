namespace Orvane.Game.Competition.Starlog;

/// <summary>What a battle has brought the player or cost them.</summary>
internal sealed record StarlogLoot(bool IsGain, int Minerals, int Gas, int Supplies, int Trophies, int Score)
{
    public string Title => (IsGain ? "YOU WON" : "YOU LOST").Translate() + ":";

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
    public string? Show(int amount) => amount < 1 ? null
        : IsGain ? amount.ToAmountString() : $"<color=red>{amount.ToWholeString()}</color>";
}
