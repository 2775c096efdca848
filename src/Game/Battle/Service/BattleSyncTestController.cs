using Orvane.Game.Battle.Scene;
using Orvane.Game.Battle.Scene.Hud;
using Orvane.Game.Battle.Simulation;

namespace Orvane.Game.Battle.Service;

/// <summary>
/// Finds out whether this computer fights a battle as the server does: developers test the frame at which a battle stands, and
/// the account that checks battles tells the server how each one went.
/// </summary>
public sealed partial class BattleSyncTestController
{
    private const int Attempts = 3, Rewind = 50;

    private static readonly PerRun<DateTime> startDate = new();

    private int attempt;

    /// <summary>When the battle under test arrived.</summary>
    public static DateTime battleSyncTestStartDate { get => startDate.Value; set => startDate.Value = value; }

    public SyncStatus syncStatus { get; private set; } = SyncStatus.Passed;

    /// <summary>The first difference of the battle; none so far.</summary>
    public FrameDifference? FirstDifference { get; private set; }

    /// <summary>The frame of a test that has failed.</summary>
    public int errorFrame { get; private set; }

    /// <summary>The server is being asked.</summary>
    public bool alreadyTesting { get; private set; }

    /// <summary>
    /// Compares the battle as it stands with the server's after that frame. It should be halted: when both agree it goes on, else
    /// it stands still after the third attempt, or begins again a little earlier in a build for such tests. A replay that has begun
    /// anew meanwhile isn't tested.
    /// </summary>
    public void SyncTestFrame(BattleFrameController fight, int frame)
    {
        if (alreadyTesting || fight.CurrentBattle is not { } battle) return;
        alreadyTesting = true;
        int iteration = BattleFrameController.replayIterationId;
        BattleManager.Instance.DownloadSyncTestFrame(battle.BattleId, frame, records =>
        {
            alreadyTesting = false;
            if (iteration == BattleFrameController.replayIterationId) DoSyncTest(fight, frame, records);
        });
    }

    /// <summary>Tells the server how the battle went here. The next one follows, whatever the server says.</summary>
    public void NotifyServerOfSyncTestCompletion(OutcomeType outcome, int endFrame, int attackingShipHp, string clientResultString,
        bool continueNextSyncBattle, bool syncFailed)
    {
        OvsDebug.Log($"Battle Sync Verification Time Elapsed: {(int)(My.Now - battleSyncTestStartDate).TotalSeconds} seconds");
        if (syncFailed) syncStatus = SyncStatus.Failed;
        BattleManager.Instance.VerifyBattle(BattleManager.Instance.currentBattle!, (int)outcome, endFrame, attackingShipHp, syncStatus,
            FirstDifference?.Entity ?? BattleSyncEntity.None, FirstDifference?.Error ?? SyncErrorType.None,
            $"{FirstDifference?.Description} Frame:{errorFrame}", clientResultString,
            _ =>
            {
                if (continueNextSyncBattle) BattleSceneController.Instance?.NextSyncTestBattle();
            });
    }

    private void DoSyncTest(BattleFrameController fight, int frame, List<OvObject> servers)
    {
        OvsDebug.Log($"Sync Testing Frame {frame}");
        List<FrameDifference> differences = [.. FrameComparison.Between(FrameRecords.Of(fight), servers)];
        if (differences.Count == 0)
        {
            attempt = 0;
            fight.UnpauseBattle();
            return;
        }
        FirstDifference ??= differences[0];
        foreach (FrameDifference difference in differences) OvsDebug.LogWarning(difference.Description);
        if (++attempt < Attempts)
        {
            SyncTestFrame(fight, frame);
            return;
        }
        attempt = 0;
        errorFrame = frame;
        syncStatus = SyncStatus.Failed;
        OvsDebug.LogError("SyncTest Failed");
        SoundManager.Instance.PlaySound("error.ogg");
        if (Configuration.Instance.IsSyncTestBuild) BattleSceneController.Instance?.RestartReplay(Math.Max(0, fight.currentFrame - Rewind));
        else BattleSceneUIManager.Instance?.debugUnpauseButton?.Active = true;
    }
}
