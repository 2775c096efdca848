using Orvane.Game.Battle.Scene.Effects;
using Orvane.Game.Battle.Service;
using Orvane.Game.Battle.Ship;
using Orvane.Game.Battle.Simulation;
using Orvane.Game.Home.Scene;
using Orvane.Game.Net.Account;
using Orvane.Game.Tutorial;
using Orvane.Model.Rules.Battle;

namespace Orvane.Game.Battle.Scene;

/// <summary>A battle's end: the player sees it, the server books it, and both lead to the way out.</summary>
public sealed partial class BattleSceneController
{
    /// <summary>A ship needs time to burst, and more to get away. When time is up there is nothing to see.</summary>
    private const float BurstSeconds = 1.5f, FlightSeconds = 3.5f;

    private const TutorialStep FirstFight = TutorialStep.SelectUpgradeCharacter, LastFight = TutorialStep.AdvanceBattleMonitor;

    /// <summary>Tells the server how the battle has ended.</summary>
    public void FinalizeBattle(OvBattle battle, string manualCommandsString)
    {
        ShipBattleEntity own = My.Ship.ShipId == defendingShipEntity?.OvShip?.ShipId
            ? defendingShipEntity : attackingShipEntity!;
        BattleManager.Instance.FinaliseBattle(battle, (int)own.Hp, manualCommandsString, null, evaluateBattleReport: true,
            this.WhileHere(FinalizeBattleComplete));
    }

    /// <summary>What the player owns is as the server has booked it.</summary>
    public void EndSync()
    {
        My.Ship.InitializeShip();
        uiManager?.SyncEnd();
    }

    public string? PriceOfClosing => Frames is { battleRunning: true } && !IsReplay && BattleManager.unfinalizedBattle == null
        && !HeartbeatManager.Instance.IsAtRest
        ? (BattleCommands.IsHeldAgain(Battle!, attackingShipEntity!.manualCommands) ? "You can begin this fight again."
            : "Your crew will end this battle without you, and it counts.").Translate() : null;

    /// <summary>Leads home, to the league's home if the player came from there.</summary>
    public void ReturnToMainSceneAfterBattle() => HomeScene.Return("Returning from battle...".Translate());

    public void GoToScene(GameSceneName scene) => LoadNextScene($"{scene}", "");

    /// <summary>Only the first call counts. Whatever is still under way here ends with it.</summary>
    public void LoadNextScene(string scene, string message, Action<SceneObject>? tell = null)
    {
        if (!wayOut.Take(scene)) return;
        allowInput = false;
        StopRoutines();
        Stage.Tweens.StopAll(Object);
        AlertController.StopAlarm();
        if (Frames is { battleRunning: true })
        {
            Frames.StopBattleImmediate();
            if (scene != nameof(GameSceneName.BattleScene)) BattleManager.Instance.ClearBattleData();
        }
        SharedManager.Instance.GoToSceneAsync(scene, message, tell: tell);
    }

    /// <summary>Takes a step after some time, unless the player has left by then.</summary>
    private void Later(float seconds, Action step) => Object.After(seconds, () =>
    {
        if (!wayOut.IsTaken) step();
    });

    private void FinalizeBattleComplete(Outcome ended)
    {
        if (wayOut.IsTaken) return;
        if (!ended.Succeeded)
        {
            // Nothing is lost: the server still has the battle, and the next start brings it to its end.
            AlertController.ShowError(ended.Message, static () => GameController.ReloadGame(true));
            return;
        }
        // Only until the game is closed: the server would take the lessons between for learned.
        if (TutorialManager.tutorialing && TutorialManager.Instance.CurrentStep is >= FirstFight and <= LastFight)
            My.User.TutorialStatus = (int)LastFight;
        // Only now does the server count it. Whoever has pressed already leaves with the next step, and then the battle is gone.
        if (Battle is { OutcomeType: OutcomeType.AttackerWon or OutcomeType.DefenderWon } battle)
            uiManager?.ShowDefeatGift(battle.BattleId, HasWon(battle.OutcomeType), battle.OutcomeType);
        EndSync();
    }

    private void End(OutcomeType decided)
    {
        OvBattle battle = Battle!;
        allowInput = false;
        untilUpload = 0;
        AlertController.StopAlarm();
        if (Configuration.Instance.IsBattleVerificationUser)
        {
            CompleteServerSyncTest(decided, failedTest: false);
            return;
        }
        ShowCaughtUp();
        ShowEnd(decided);
        if (BattleManager.Instance.currentBattleReport is { } report)
        {
            report.battleOutcome = decided;
            report.lastFrame = Frames!.EndFrame;
        }
        if (battle.isReplay)
        {
            // Developers see whether the server's battle has come to the same state.
            if (BattleFrameController.debugMode)
                BattleController.Instance!.CurrentBattleSyncTestController.SyncTestFrame(Frames!, Frames!.EndFrame);
            if (IsNewsToDefender(battle)) BattleManager.Instance.VerifyReplayBattle(battle, (int)decided, Frames!.EndFrame, null);
            return;
        }
        battle.OutcomeType = decided;
        battle.BattleEndFrame = Frames!.EndFrame;
        EndLessons(decided);
        // What was shot off the other ship counts there.
        if (battle.LeagueType == LeagueType.Legendary)
            battle.InitializeLegendaryResult(Math.Clamp(defendingShipEntity!.Hp / defendingShipEntity.MaxHp, 0, 1));
        uiManager!.StartFinalizeBattle(battle);
        // A frame later: with the burst of a ship, it would hold up this one.
        Later(0, () =>
        {
            FinalizeBattle(battle, Frames.ManualCommandsString);
            BattleManager.Instance.UpdateBattleData();
        });
    }

    /// <summary>Moves the view to the ship that is lost, or that leaves.</summary>
    private void ShowEnd(OutcomeType decided)
    {
        view?.EndFlights();
        // Nobody can flee any more.
        AlertController.HideOptionPanel();
        uiManager!.ClearInputUI();
        uiManager.SetChatUIState(false);
        uiManager.SetBattleButtonsState(false);
        if (decided != OutcomeType.Draw)
            LookAt(decided == OutcomeType.AttackerWon ? defendingShipEntity! : attackingShipEntity!, FocusSeconds);
        // Either ship can be lost in the frame in which it tries.
        bool hasFled = Frames!.HasTriedToEscape && decided is OutcomeType.AttackerRetreated or OutcomeType.DefenderWon;
        // From now on they move by themselves.
        RefreshShips();
        ships = [];
        if (hasFled) ShipEnd.Flee(attackingShipEntity!, decided == OutcomeType.AttackerRetreated);
        else if (decided != OutcomeType.Draw)
            ShipEnd.Sink(decided == OutcomeType.AttackerWon ? defendingShipEntity! : attackingShipEntity!);
        Later(hasFled ? FlightSeconds : decided == OutcomeType.Draw ? 0 : BurstSeconds, () => uiManager.ShowEnd(decided));
    }

    private bool HasWon(OutcomeType decided) =>
        decided == (Battle!.IsOwnDefence ? OutcomeType.DefenderWon : OutcomeType.AttackerWon);

    /// <summary>True when the server hasn't heard yet how a player who was attacked has seen it.</summary>
    private static bool IsNewsToDefender(OvBattle battle) => battle.IsOwnDefence
        && (battle.DefendingClientEndFrame == 0 || battle.DefendingClientOutcomeType is < OutcomeType.AttackerWon or > OutcomeType.Draw);

    private void LookAt(ShipBattleEntity ship, float seconds)
    {
        uiManager!.viewingPlayerShip = ship == attackingShipEntity;
        SetFocusTargetNew(ship.Object, seconds > 0, seconds, zeroY: false);
    }
}
