namespace Orvane.Game.Battle.Service;

/// <summary>Battles that are computed again to check them.</summary>
public sealed partial class BattleManager
{
    /// <summary>Gets the next one.</summary>
    public void GetUnsyncBattle(Action<Outcome>? del) => Pending.Fail(del);

    public void SetUnsyncBattle(OvBattle unsyncBattle, bool isReplay) => Pending.Note();

    public void VerifyBattle(OvBattle psBattle, int clientOutcomeType, int clientEndFrame, int attackingShipHp, SyncStatus syncStatus,
        BattleSyncEntity battleSyncEntity, SyncErrorType syncErrorType, string description, string clientResultString,
        Action<Outcome>? endAction) => Pending.Fail(endAction);

    /// <summary>Asks the server to look into a battle.</summary>
    public void ScanBattle(int battleId) => Pending.Note();
}
