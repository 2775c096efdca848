namespace Orvane.Game.Tutorial;

/// <summary>Leads new players through their first hours, step by step, and gives one-time tips.</summary>
public sealed partial class TutorialManager : SingletonManager<TutorialManager>
{
    private static readonly PerRun<bool> isRunning = new();

    public static bool tutorialing { get => isRunning.Value; set => isRunning.Value = value; }

    /// <summary>Nothing is left to learn, or the player did not want to.</summary>
    public static bool TutorialCompleted => Pending.Noted(true);

    /// <summary>The home scene may show all its buttons.</summary>
    public static bool TutorialUIUnlocked => TutorialCompleted;

    /// <summary>A number of <see cref="TutorialStep"/>.</summary>
    public int CurrentStep { get; set; }

    /// <summary>The scene takes no input: the tutorial shows where to tap.</summary>
    public bool ScreenLock => tutorialing && !TutorialCompleted && TutorialBlocker.blockersAreUp;

    /// <summary>Keys would lead away from what the tutorial shows.</summary>
    public bool ShortcutsDisabled => Pending.Noted(false);

    /// <summary>After a login: finds the step at which this player goes on.</summary>
    public void InitTutorialStatus() => Pending.Note();

    /// <summary>When the home scene is ready: goes on with what is left.</summary>
    public void LaunchTutorial() => Pending.Note();

    public void StartAITutorial() => Pending.Note();

    /// <summary>Lets the scene's tutorial objects try to start their steps.</summary>
    public void BroadcastDoTutorial() => Pending.Note();

    /// <summary>Told by the game of everything that could be a step; only the current one counts.</summary>
    public void StepComplete(TutorialStep step) => Pending.Note();

    /// <summary>The player has undone a step, so that it comes again.</summary>
    public void DropTutorialStep(TutorialStep dropStep) => Pending.Note();

    /// <summary>Does nothing when the player knows the tip or is busy with something else.</summary>
    public void ShowTip(TutorialTip tip) => Pending.Note();

    public void SwitchOffTutorial() => Pending.Note();
    public void FadeOutTutorial() => Pending.Note();
    public void HideTutorialElements() => Pending.Note();

    /// <summary>To be called after a change of scenes.</summary>
    public void SceneChangedResetTutorialState() => Pending.Note();

    /// <summary>Another object is now the one to look at, if that step is the current one.</summary>
    public void UpdateFocusObjectOfPhase(SceneObject obj, TutorialStep step) => Pending.Note();

    /// <summary>Lets the player see through the speech panel.</summary>
    public void SetTutorialPanelAlpha(float alpha) => Pending.Note();

    /// <summary>Forgets everything, for another account.</summary>
    public void ResetStates() => Pending.Note();
}
