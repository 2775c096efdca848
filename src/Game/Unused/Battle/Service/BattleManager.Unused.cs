using Orvane.Game.Net.Transport;

namespace Orvane.Game.Battle.Service;

public sealed partial class BattleManager
{
    /// <summary>The smallest loss that the formula of evasion reckons with.</summary>
    private const double LeastLoss = 0.1;

    public int PvPBattlesCount => pvpBattles.Count;
    public int MissionBattlesCount => missionBattles.Count;

    /// <summary>Forgets what the player had set out for.</summary>
    public static void ClearBattleStaticData() => Plan = new();

    public List<OvBattle> GetMissionBattleList() => [.. missionBattles];
    public List<OvBattle> GetBattlesWithMissionDesignId(int missionDesignId) =>
        missionBattles.FindAll(battle => battle.MissionDesignId == missionDesignId);

    public static double EvasionFormulaDefault(double totalDodge) =>
        DodgeFormula(totalDodge, SettingsManager.Instance.settings.EngineEfficiencyLoss);

    public List<OvBattle> GetPvPBattleList() => [.. pvpBattles];

    /// <summary>Battles that began between both dates.</summary>
    public List<OvBattle> GetPvPBattlesByStartAndEndDate(DateTime startDate, DateTime endDate) =>
        pvpBattles.FindAll(battle => battle.BattleDate > startDate && battle.BattleDate < endDate);

    /// <summary>How much of all evasion counts, in percent: the more there is, the less each part brings.</summary>
    public static double DodgeFormula(double totalDodge, double logValue) =>
        logValue == 0 ? totalDodge : Math.Floor((1 - Math.Exp(totalDodge / 100 * Math.Log(Math.Max(logValue, LeastLoss)))) * 100);

    public void InitializeNewBattleReport() => currentBattleReport = currentBattle == null ? null : new(currentBattle);

    public void ParseBattleToCollection(string xml) => AddToLog(ParseBattle(xml));
}
