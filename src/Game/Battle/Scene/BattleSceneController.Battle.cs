using Orvane.Game.Battle.Service;
using Orvane.Game.Battle.Ship;
using Orvane.Game.Battle.Simulation;
using Orvane.Game.Net.Account;
using Orvane.Game.Tutorial;

namespace Orvane.Game.Battle.Scene;

/// <summary>Lets the battle's time pass, and tells the server what the player does.</summary>
public sealed partial class BattleSceneController
{
    /// <summary>
    /// The server hears of the commands when the player has given none for a while, and now and then in any case, so that a
    /// battle can go on after a crash.
    /// </summary>
    private const float UploadSeconds = 5, UploadInterval = 10;

    /// <summary>From here on players are told that they may command.</summary>
    private const TutorialStep KnowsOrders = TutorialStep.EndAITutorial;

    private float untilUpload, sinceUpload;
    private bool hasNewCommands;
    private OutcomeType outcome = OutcomeType.Playing;
    private string? failure;

    /// <summary>Made once: it runs for each picture.</summary>
    private Action? passTime;

    protected override void Update()
    {
        // Whoever has gone on on another device fights there.
        if (Frames == null || wayOut.IsTaken || !IsReplay && HeartbeatManager.Instance.IsAtRest) return;
        InBattle(passTime ??= () =>
        {
            GoToFrame();
            // Behind the panel that tells of a silent server nobody can command.
            if (IsReplay || !HeartbeatManager.Instance.IsCutOff && !IsExplained()) Frames!.FrameHandler(Stage.Clock.Delta);
        });
        if (uiManager != null) RefreshShips();
        view?.Refresh(Frames.PartOfFrame);
        UploadCommands();
        if (failure != null)
        {
            string message = failure;
            failure = null;
            OvsDebug.LogError(message);
            if (Configuration.Instance.IsBattleVerificationUser) CompleteServerSyncTest(OutcomeType.Reviewing, failedTest: true);
            // A battle that fails once more when it is taken up again would fail at each start. The server decides it.
            else if (BattleManager.unfinalizedBattle != null) outcome = OutcomeType.Draw;
            else GiveUp("An error has occurred. Please try again later.".Translate());
        }
        if (outcome == OutcomeType.Playing) return;
        OutcomeType decided = outcome;
        outcome = OutcomeType.Playing;
        End(decided);
    }

    private void UploadCommands()
    {
        bool isQuiet = untilUpload > 0 && (untilUpload -= Stage.Clock.RealDelta) <= 0;
        bool isDue = Frames!.battleRunning && (sinceUpload += Stage.Clock.Delta) >= UploadInterval;
        if (isDue) sinceUpload = 0;
        if (hasNewCommands && !IsReplay) KeptCommands.Keep(Battle!, Frames.ManualCommandsString);
        hasNewCommands = false;
        if ((isQuiet || isDue) && !IsReplay && attackingShipEntity!.manualCommands.Count > 0)
            BattleManager.Instance.SendCommandsToServer(Battle!.BattleId, Frames.ManualCommandsString);
    }

    /// <summary>What comes in the middle of a frame is worked off after it.</summary>
    private sealed class SceneHost(BattleSceneController scene) : BattleHost
    {
        /// <summary>Against another captain nobody is taught.</summary>
        public override TutorialStep? TutorialStep => TutorialManager.tutorialing && Battle is { BattleType: not BattleType.PVP }
            ? TutorialManager.Instance.CurrentStep : null;

        public override void CommandGiven(OvCommand command)
        {
            scene.untilUpload = UploadSeconds;
            scene.hasNewCommands = true;
            // Whoever escapes sees no more lessons: the tip would vanish unread and never come again.
            if (TutorialManager.Instance.CurrentStep >= KnowsOrders && command.CommandType != BattleCommandType.Escape)
                TutorialManager.Instance.ShowTip(TutorialTip.ManualCommand);
        }

        public override void AskToUseRevive(ShipBattleEntity ship, OvItem item) => scene.AskToUseRevive(ship, item);
        public override void Ended(OutcomeType outcome) => scene.outcome = outcome;
        public override void Failed(Exception error, string where) => scene.failure = $"{where} {error}";
    }
}
