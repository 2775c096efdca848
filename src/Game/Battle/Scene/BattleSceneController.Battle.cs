using Orvane.Game.Battle.Service;
using Orvane.Game.Battle.Ship;
using Orvane.Game.Battle.Simulation;
using Orvane.Game.Tutorial;

namespace Orvane.Game.Battle.Scene;

/// <summary>Lets the battle's time pass, and tells the server what the player does.</summary>
public sealed partial class BattleSceneController
{
    /// <summary>The server hears of new commands this long after the first, so that a battle can go on after a crash.</summary>
    private const float UploadSeconds = 5;

    private float untilUpload;
    private OutcomeType outcome = OutcomeType.Playing;
    private string? failure;

    protected override void Update()
    {
        if (Frames == null || changingScenes) return;
        InBattle(() =>
        {
            GoToFrame();
            Frames.FrameHandler(Stage.Clock.Delta);
        });
        if (display != null) RefreshShips();
        view?.Refresh(Frames.PartOfFrame);
        if (untilUpload > 0 && (untilUpload -= Stage.Clock.RealDelta) <= 0) BattleManager.Instance.SendCommandsToServer(Battle!.BattleId, Frames.ManualCommandsString);
        if (failure != null)
        {
            string message = failure;
            failure = null;
            OvsDebug.LogError(message);
            if (Configuration.Instance.IsBattleVerificationUser) CompleteServerSyncTest(OutcomeType.Reviewing, true);
            else GiveUp("An error has occurred. Please try again later.".Translate());
        }
        if (outcome == OutcomeType.Playing) return;
        OutcomeType decided = outcome;
        outcome = OutcomeType.Playing;
        End(decided);
    }

    /// <summary>What comes in the middle of a frame is worked off after it.</summary>
    private sealed class SceneHost(BattleSceneController scene) : BattleHost
    {
        public override int? TutorialStep => TutorialManager.tutorialing ? TutorialManager.Instance.CurrentStep : null;

        public override void CommandGiven(OvCommand command)
        {
            if (scene.untilUpload <= 0) scene.untilUpload = UploadSeconds;
        }

        public override void AskToUseRevive(ShipBattleEntity ship, OvItem item) => scene.AskToUseRevive(ship, item);
        public override void Ended(OutcomeType outcome) => scene.outcome = outcome;
        public override void Failed(Exception error, string where) => scene.failure = $"{where} {error}";
    }
}
