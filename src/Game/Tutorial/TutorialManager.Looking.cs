using Orvane.Game.Battle.Service;
using Orvane.Game.Galaxy;
using Orvane.Game.Home.Scene;
using Orvane.Game.Home.Scene.Hud;
using Orvane.Game.Startup;

namespace Orvane.Game.Tutorial;

/// <summary>Looks several times a second whether the next step can begin, and what becomes of one that can't.</summary>
public sealed partial class TutorialManager
{
    /// <summary>
    /// How long the screen stays dark for a step that may still come, and
    /// how long a player may stand around before they are asked again.
    /// </summary>
    private const float LookSeconds = 0.2f, Patience = 1, IdleSeconds = 8, SecondsToReturn = 0.5f;

    private float untilLook, waited, idle;

    /// <summary>What the next step is about was there already, so its being there means nothing.</summary>
    private bool wasThere;

    /// <summary>The player was left alone and has done nothing with it.</summary>
    private bool stoodAround;

    /// <summary>The battle stands still while something is explained.</summary>
    public bool HoldsBattle => !IsWatching && (showingTip || tutorialing
        && (isStepOver || TutorialBlocker.blockersAreUp || AlertController.IsAnyAlertOpen)
        && CurrentStep is >= TutorialStep.FirstBattleStart and <= TutorialStep.WaitForBattleEnd or >= TutorialStep.MidBreak
            and <= TutorialStep.AdvanceBattleMonitor);

    /// <summary>The player only watches a battle.</summary>
    private static bool IsWatching => BattleManager.Plan.replayId != 0 || Configuration.Instance.BattleVerificationMode;

    /// <summary>The player can see the scene and touch it.</summary>
    internal static bool IsSceneReady =>
        !Configuration.sceneTransitioning && DownloadSceneController.sceneComplete && AlertController.GetTransitionProgress() <= 0
        && GameController.CurrentScene != GameSceneName.LoadingScene && MainSceneController.Instance is null or { gameReady: true };

    protected override void Update()
    {
        if (!tutorialing || showingTip || IsWatching) return;
        CountPresses();
        // Whoever reads what they have opened doesn't stand around.
        idle = Stage.Pointer.WasPressed() || idle >= 0 && !IsFree ? Math.Min(idle, 0) : idle + Stage.Clock.Delta;
        untilLook -= Stage.Clock.Delta;
        if (untilLook > 0 || !IsSceneReady) return;
        untilLook = LookSeconds;
        if (HasFoundFirstFight)
        {
            CurrentStep = TutorialStep.TapBootCamp;
            idle = 0;
            BroadcastDoTutorial();
        }
        if (IsLeftAlone && GameController.CurrentScene == GameSceneName.MainScene) return;
        if (TryBeginNextStep()) return;
        if (isStepOver && (waited += LookSeconds) > Patience) PassOver();
        else if (!isStepOver && !TutorialBlocker.blockersAreUp && idle > IdleSeconds && IsFree) PickUp();
    }

    /// <summary>Whoever was left alone and finds the first fight is taught there all the same: nothing aims for them.</summary>
    private bool HasFoundFirstFight =>
        CurrentStep < TutorialStep.TapBootCamp && Lessons.Of(TutorialStep.FirstBattleStart) is { } lesson
        && lesson.IsPossible() && Reach.Find(lesson.Place) != null;

    /// <summary>True when the next step has begun.</summary>
    private bool TryBeginNextStep()
    {
        if (isStepOver && CurrentStep >= BattleIsWon && checkpoints.Contains(CurrentStep + 1)) PassOverDeeds();
        // A quick drag has brought them to the laser before anybody asks for it.
        if (isStepOver && CurrentStep is TutorialStep.AssignJobOverview or TutorialStep.SelectCharacterForAssigningJob && HasGunner)
            CurrentStep = TutorialStep.DragCharacterToLaserRoom;
        foreach (TutorialObject thing in Stage.FindAll<TutorialObject>())
            if ((isStepOver || thing.IsNew) && thing.Begin()) return true;
        if (Lessons.Of(CurrentStep + 1) is not { } lesson) return false;
        SceneObject? place = FindPlace(lesson);
        // The options themselves end the last lesson: what follows stands beside the shop, which any menu covers for a moment.
        bool isNew = place != null && (isStepOver || !wasThere && CurrentStep != TutorialStep.TapOption);
        wasThere = place != null;
        bool isChoice = lesson.GivesTime();
        return isNew && RunTutorial(lesson.Step,
            new(place, lesson.Type, lesson.Words)
            {
                Way = lesson.Way, IsPossible = lesson.IsPossible, IsFocus = lesson.IsFocus,
                IsLight = lesson.IsLight || isChoice, SparesShip = lesson.SparesShip || isChoice,
                EndsWithTap = !IsLastOfBattle(lesson.Step),
            });
    }

    private SceneObject? FindPlace(Lesson lesson) =>
        lesson.IsPossible() && (stoodAround || !lesson.GivesTime()) ? Reach.Find(lesson.Place) : null;

    /// <summary>A battle goes on without what isn't there. Elsewhere the player does as they like until the next step can begin.</summary>
    private void PassOver()
    {
        waited = 0;
        if (GameController.CurrentScene == GameSceneName.BattleScene && HoldsBattle)
        {
            CurrentStep++;
            return;
        }
        isStepOver = false;
        FadeOutTutorial();
        if (CurrentStep == BasicsOver && !CanRunAITutorial || CurrentStep == LastTutorialStep) EndTutorial();
    }

    /// <summary>Asks a player who stands around at home or on the map once more for what they haven't done.</summary>
    private void PickUp()
    {
        idle = 0;
        stoodAround = true;
        if (Place == MainSceneController.MainSceneState.GalaxyMap)
        {
            if (!FindStepOnMap()) return;
        }
        else
        {
            // Whoever has sent the last lesson away has heard where one registers.
            if (CurrentStep != TutorialStep.TapOption) FindStep();
            if (!tutorialing) return;
            ChooseSite();
            MainSceneController.Instance?.playerShipEntity?.FindPupils();
        }
        BroadcastDoTutorial();
    }

    /// <summary>Whoever stands around there has found the way to the map already. False when there is nothing to do on it.</summary>
    private bool FindStepOnMap()
    {
        TutorialStep way = CurrentStep switch
        {
            // The map refuses the exam under way.
            >= LaserStands and <= TutorialStep.TapBootCamp when !My.Ship.IsTraveling => TutorialStep.TapMissionButton,
            TutorialStep.SecondBattleTapMissionButton or TutorialStep.TapSecondMission => TutorialStep.SecondBattleTapMissionButton,
            _ => TutorialStep.None,
        };
        if (way == TutorialStep.None || GalaxySceneController.Instance is not { } map) return false;
        CurrentStep = way;
        if (map.view.ChosenStar == null) map.view.SafeSelectSystemNodeEntityy();
        return true;
    }

    private static MainSceneController.MainSceneState? Place => MainSceneController.Instance?.currentMainSceneState;

    /// <summary>Behind the closed hull, or beyond the edge of the screen, nobody finds what is aboard: the usual view comes back.</summary>
    private static void BringIntoView(SceneObject thing)
    {
        if (Place != MainSceneController.MainSceneState.Default || MainSceneController.Instance is not { } home) return;
        Canvas screen = Overlay!.Object.GetAbove<Canvas>()!;
        if (home.playerShipEntity?.Figure?.shipExterior is { Alpha: > 0 } || !screen.Box.Rect.Contains(Reach.PlaceOf(thing, screen).Middle))
            home.EnvelopCanvasOverShip(home.zoomDefault, SecondsToReturn);
    }

    private static bool IsFree =>
        Place is MainSceneController.MainSceneState.Default or MainSceneController.MainSceneState.GalaxyMap
        && MainSceneUIManager.Instance is { mouseAttached: false }
        && !MenuPanelController.IsMenuPanelOpen && !AlertController.CoversScreen;

    private static bool IsLastOfBattle(TutorialStep step) => step is TutorialStep.WaitForBattleEnd or TutorialStep.AdvanceBattleMonitor;

    private void EndTutorial()
    {
        // The last lessons have led the camera to whom they were about.
        if (CurrentStep == OrdersOver && Place == MainSceneController.MainSceneState.Default
            && MainSceneController.Instance is { } home) home.EnvelopCanvasOverShip(home.currentScale, SecondsToReturn);
        Store(CurrentStep);
        SwitchOffTutorial();
    }
}
