using Orvane.Game.Battle.Scene;

namespace Orvane.Game.Battle.Service;

/// <summary>What the server hears of battles that were computed again.</summary>
public sealed partial class BattleManager
{
    /// <summary>How the battle ended here, and the first thing in which both computers differ.</summary>
    public void VerifyBattle(OvBattle psBattle, int clientOutcomeType, int clientEndFrame, int attackingShipHp, SyncStatus syncStatus,
        BattleSyncEntity battleSyncEntity, SyncErrorType syncErrorType, string description, string? clientResultString,
        Action<Outcome>? endAction) =>
        Send(Request.Post("/BattleService/VerifyBattle").With("battleId", psBattle.BattleId).With("clientOutcomeType", clientOutcomeType)
            .With("clientEndFrame", clientEndFrame).With("clientResultString", clientResultString).With("attackingShipHp", attackingShipHp)
            .With("checksum", FinaliseChecksumWithDesigns(psBattle, attackingShipHp, clientEndFrame)).With("syncStatus", syncStatus)
            .With("battleSyncEntity", battleSyncEntity).With("syncErrorType", syncErrorType).With("description", description)
            .Authorized(), endAction);

    /// <summary>Lets the server check an attack that the player has watched.</summary>
    public void VerifyReplayBattle(OvBattle psBattle, int defendingClientOutcomeType, int defendingClientEndFrame,
        Action<Outcome>? endAction) =>
        Send(Request.Post("/BattleService/VerifyReplayBattle").With("battleId", psBattle.BattleId)
            .With("defendingClientOutcomeType", defendingClientOutcomeType)
            .With("defendingClientEndFrame", defendingClientEndFrame).Signed(ByTime), endAction);

    /// <summary>
    /// Gets the server's battle as it stands after a frame. It is asked until it answers, or until the battle scene is gone.
    /// </summary>
    public void DownloadSyncTestFrame(int battleId, int frame, Action<List<OvObject>> done)
    {
        List<OvObject> records = [];
        Component owner = (Component?)BattleSceneController.Instance ?? this;
        owner.AskUntilAnswered(handler =>
            Send(Request.Get("/BattleService/RunFrame").With("battleId", battleId).With("frameNumber", frame), handler,
                reply => records = [.. reply.All<OvBattleShip>(), .. reply.All<OvMissile>(), .. reply.All<OvCraft>()]),
                () => done(records));
    }

    /// <summary>Pays for a look at the enemies of a battle.</summary>
    public void ScanBattle(int battleId, Action<Outcome>? endAction = null) =>
        Send(Request.Post("/BattleService/ScanBattle").With("battleId", battleId).Authorized(), endAction);
}
