/*
 * Gives out the mission battles, all or by design id, and works out evasion with the engine loss
 * from the settings.
 */
using Orvane.Game.Net.Transport;

namespace Orvane.Game.Battle.Service;

public sealed partial class BattleManager
{
    /// <summary>
    /// A new list, so sorting or clearing it leaves missionBattles as it is.
    /// </summary>
    public List<OvBattle> GetMissionBattleList() => [.. missionBattles];
    public List<OvBattle> GetBattlesWithMissionDesignId(int missionDesignId) =>
        missionBattles.FindAll(battle => battle.MissionDesignId == missionDesignId);

    public static double EvasionFormulaDefault(double totalDodge) =>
        DodgeFormula(totalDodge, SettingsManager.Instance.settings.EngineEfficiencyLoss);
}
