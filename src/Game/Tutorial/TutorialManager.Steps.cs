using static Orvane.Model.Shared.Enums.TutorialStep;

namespace Orvane.Game.Tutorial;

/// <summary>
/// A step begins when something asks for it whose turn it is, says
/// its texts one after the other, and ends when the game reports it.
/// </summary>
public sealed partial class TutorialManager
{
    /// <summary>How long a touch may still be meant for what was there before.</summary>
    private const float FreshSeconds = 1;

    /// <summary>Whoever taps so often beside what is shown wants something else, and whoever presses so often in all can't do it.</summary>
    private const int TapsToLeave = 3, PressesToLeave = 8;

    /// <summary>How much longer the player is left alone then.</summary>
    private const float SecondsToThink = 60;

    /// <summary>What is undone, between which steps that counts, and where the player stands then.</summary>
    private static readonly (TutorialStep Undone, TutorialStep From, TutorialStep To, TutorialStep Then)[] drops =
    [
        (PlaceMiningRoom, PlaceMiningRoom, PlaceMiningRoom, None),
        (FirstBattleStart, TapMissionButton, BattleEnd, CollectMineral),
        (Aim, Aim, Aim, ShowEnemyShip),
        (DragCharacterToLaserRoom, DragCharacterToLaserRoom, DragCharacterToLaserRoom, AssignJobOverview),
        (MidBreak, TapSecondMission, AdvanceBattleMonitor, SecondBattleTapMissionButton),
        (AdvancedBattleIntro, AdvancedBattleIntro, AdvanceBattleMonitor, SecondBattleTapMissionButton),
    ];

    private Explanation? current;
    private int currentDescriptionIndex = -1, tapsBeside, presses;
    private double freshUntil;

    /// <summary>The current step has ended, and the next one may begin.</summary>
    private bool isStepOver;

    /// <summary>The last text of the current step has been shown.</summary>
    private bool isCurrentPhaseEnd;

    private static TutorialBlocker? Overlay => TutorialController.BlockerSceneObject;

    /// <summary>Something on the screen asks to begin a step. False when it isn't the step's turn.</summary>
    public bool RunTutorial(TutorialStep step, Explanation explanation)
    {
        if (step == TutorialStep.TapBootCamp && CurrentStep == TutorialStep.TapMissionButton)
            CurrentStep = TutorialStep.TapGalaxySystemNode;
        else if (step > TutorialStep.ExpMoreRoom && CurrentStep == TutorialStep.ExpGoodLuck && My.User.HasUserRegisterAccount)
            CurrentStep = TutorialStep.TapOption;
        if (!tutorialing || step != CurrentStep + 1 || !isCurrentPhaseEnd) return false;
        // A small ship can have a command center, too, but its captain has only just learned all the rest.
        if (step > BasicsOver && My.ShipLevel <= LevelOfBasics) return false;
        Store(CurrentStep);
        isStepOver = isCurrentPhaseEnd = stoodAround = false;
        CurrentStep = step;
        // A quick player opens what the next step is about before anybody looks again, and that is new then.
        wasThere = Lessons.Of(step + 1) is { } next && FindPlace(next) != null;
        bool isKnown = !flags.Value.Told.Add(step);
        if (isKnown && explanation is { Type: TutorialType.Wait, EndsWithTap: true })
        {
            BroadcastDoTutorial();
            return true;
        }
        currentDescriptionIndex = isKnown ? explanation.Words.Length - 2 : -1;
        Begin(explanation);
        if (explanation.Pans && explanation.Object != null) GameController.CurrentSceneController?.PanCameraToTarget(explanation.Object);
        ShowNextText();
        return true;
    }

    /// <summary>Told by the game of everything that could be a step; only the current one counts.</summary>
    public void StepComplete(TutorialStep step)
    {
        if (!tutorialing || step != CurrentStep) return;
        OvsDebug.Log($"Tutorial Step Completed: {step}");
        BroadcastDoTutorial();
    }

    /// <summary>The player has undone a step, so that it comes again.</summary>
    public void DropTutorialStep(TutorialStep dropStep)
    {
        // Later battles have nothing to do with what the first ones taught.
        if (!tutorialing || CurrentStep == WantsLargerShip && HasWonTwice) return;
        foreach ((TutorialStep undone, TutorialStep from, TutorialStep to, TutorialStep then) in drops)
            if (undone == dropStep && CurrentStep >= from && CurrentStep <= to)
            {
                CurrentStep = then;
                // What is done anew is told anew, but nobody is welcomed twice.
                flags.Value.Told.RemoveWhere(step => step > then && step > TutorialStep.ShowWelcome);
                BroadcastDoTutorial();
                return;
            }
    }

    /// <summary>Lets everything on the screen ask for the next step.</summary>
    public void BroadcastDoTutorial() => isStepOver = isCurrentPhaseEnd = true;

    /// <summary>Takes up a step that was sent away, because the player has come to its place by themselves.</summary>
    public void ShowStepAgain()
    {
        if (!tutorialing || TutorialBlocker.blockersAreUp || current == null) return;
        currentDescriptionIndex = current.Words.Length - 2;
        Begin(current);
        ShowNextText();
    }

    /// <summary>The same for whoever has sent the guide away and finds that nothing hears them until the step is done.</summary>
    public void Remind()
    {
        if (Overlay is { Object.Active: false }) ShowStepAgain();
    }

    /// <summary>The player has tapped beside what is shown.</summary>
    public void BlockerTouched()
    {
        if (Overlay?.SkipTextAnimation() == true) return;
        if (showingTip) EndTip();
        else if (Stage.Clock.RealNow < freshUntil || current == null) return;
        else if (!isCurrentPhaseEnd) ShowNextText();
        else if (current is { Type: TutorialType.Wait, EndsWithTap: true }) BroadcastDoTutorial();
        // While the game works there is nothing to tap: the screen is the player's.
        else if (current.Type == TutorialType.Wait) FadeOutTutorial();
        else if (++tapsBeside >= TapsToLeave) LetGo();
    }

    /// <summary>A key goes on where a tap anywhere does. It doesn't do what is to be shown. False when nobody speaks.</summary>
    public bool TurnPage()
    {
        if (Overlay is not { Object.Active: true } overlay || !TutorialBlocker.blockersAreUp) return false;
        if (overlay.LeadsOn) BlockerTouched();
        return true;
    }

    private void CountPresses()
    {
        if (!Stage.Pointer.WasPressed() || !TutorialBlocker.blockersAreUp || !isCurrentPhaseEnd
            || current is null or { Type: TutorialType.Wait } || ++presses < PressesToLeave) return;
        // Where all is open, whoever does more there does what they were told.
        if (current.IsLight) FadeOutTutorial();
        else LetGo();
    }

    /// <summary>The player has sent the guide away for a while, and nothing waits for what would be taught.</summary>
    public bool IsLeftAlone => idle < 0;

    private void LetGo()
    {
        idle = -SecondsToThink;
        Overlay?.TakeLeave("You're busy, so I'll step back. The manual and I come again in a minute.");
    }

    private void Begin(Explanation explanation)
    {
        current = explanation;
        tapsBeside = presses = 0;
        waited = idle = 0;
        freshUntil = Stage.Clock.RealNow + FreshSeconds;
        TutorialController.SetupTutorialCanvas();
        if (explanation is { Type: not TutorialType.Wait, Object: { } thing } && thing.Get<TutorialObject>() != null) BringIntoView(thing);
    }

    private void ShowNextText()
    {
        string[] words = current!.Words;
        currentDescriptionIndex++;
        isCurrentPhaseEnd = currentDescriptionIndex >= words.Length - 1;
        Overlay!.RevealObject(words.ElementAtOrDefault(currentDescriptionIndex) ?? "", isCurrentPhaseEnd ? current : null, isTip: false);
    }
}
