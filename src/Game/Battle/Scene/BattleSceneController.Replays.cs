using Orvane.Game.Battle.Service;
using Orvane.Game.Battle.Ship;
using Orvane.Game.Battle.Simulation;
using Orvane.Game.Regional.League;

namespace Orvane.Game.Battle.Scene;

/// <summary>
/// Battles that nobody fights by hand: one that was broken off, those that
/// an account checks one after the other, and old ones that are watched.
/// </summary>
public sealed partial class BattleSceneController
{
    private const float unsyncFailDelayTime = 30;
    private const int CheckingSpeed = 100, CatchingUpSpeed = 5;

    /// <summary>Shows the battle anew. From a later frame on, what comes before is computed at once.</summary>
    public void RestartReplay(int overrideStartFrame)
    {
        BattleManager.Instance.ClearShipReferences();
        BattleFrameController.debugFrame = overrideStartFrame;
        BattleFrameController.replayIterationId++;
        GoToScene(BattleFrameController.debugMode && !Configuration.Instance.IsBattleVerificationUser
            ? GameSceneName.InspectScene : GameSceneName.BattleScene);
    }

    /// <summary>Goes on to the next battle that is to be checked.</summary>
    public void NextSyncTestBattle()
    {
        Frames?.StopBattleImmediate();
        BattleManager.Instance.ClearBattleData();
        GoToScene(GameSceneName.BattleScene);
    }

    /// <summary>A battle that was broken off is brought to its end; else the server has one to check, or will have one soon.</summary>
    private void GetSyncTestBattle()
    {
        if (BattleManager.unfinalizedBattle is { } open)
        {
            BattleManager.Instance.SetUnsyncBattle(open, isReplay: false);
            // Its result tells how many points the player has.
            if (open.BattleType == BattleType.NewLeagueBrawl)
                ChinaLeagueManager.Instance.RequestChinaLeagueInfo(ChinaLeagueDataType.RequestChinaLeagueBrawlUserInfo, _ =>
                {
                    if (this.Exists()) StartBattleScene();
                }, "0", isautoClose: false);
            else StartBattleScene();
        }
        else BattleManager.Instance.GetUnsyncBattle(this.WhileHere(SyncTestBattleDownloaded));
    }

    private void SyncTestBattleDownloaded(Outcome ended)
    {
        if (ended.Succeeded)
        {
            BattleSyncTestController.battleSyncTestStartDate = My.Now;
            StartBattleScene();
        }
        // Without its ships nobody can fight it again: the server hears of it once, and it isn't offered any more.
        else if (ended.Error!.ErrorCode == ErrorCode.RecaptchaFailed)
            BattleManager.Instance.VerifyBattle(Battle!, (int)OutcomeType.Reviewing, 0, 0, SyncStatus.Failed, BattleSyncEntity.None,
                SyncErrorType.None, "", "", this.WhileHere(told =>
                {
                    if (told.Succeeded) NextSyncTestBattle();
                    else GameController.ReloadGame();
                }));
        else Later(unsyncFailDelayTime, GetSyncTestBattle);
    }

    /// <summary>The account that checks battles tells how this one went here, and goes on.</summary>
    private void CompleteServerSyncTest(OutcomeType decided, bool failedTest)
    {
        ShipBattleEntity ship = Battle is { DefendingClientOutcomeType: not OutcomeType.Playing } or { DefendingClientEndFrame: not 0 }
            ? attackingShipEntity! : defendingShipEntity!;
        BattleController.Instance!.CurrentBattleSyncTestController.NotifyServerOfSyncTestCompletion(decided, Frames!.EndFrame,
            (int)ship.Hp, "", continueNextSyncBattle: true, failedTest);
    }

    /// <summary>A watched battle jumps to the frame that was asked for. Nothing is seen or heard of what lies between.</summary>
    private void GoToFrame()
    {
        int wanted = BattleFrameController.debugFrame;
        if (!IsReplay || !Frames!.battleRunning || wanted <= Frames.currentFrame) return;
        BattleFrameController.debugFrame = 0;
        Frames.frameSkipping = true;
        Frames.RunTo(wanted);
        Frames.frameSkipping = false;
    }

    /// <summary>The battle that was broken off has its end: the player sees it as that of any other.</summary>
    private void ShowCaughtUp()
    {
        if (BattleManager.unfinalizedBattle == null) return;
        BattleManager.unfinalizedBattle = null;
        Frames!.UpdateFrameSizeModifier(1);
        AlertController.ToggleTransitionScreenHalfFade(false);
    }
}
