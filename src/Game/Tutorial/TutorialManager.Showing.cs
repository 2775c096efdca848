using Orvane.Game.Net.Account;

namespace Orvane.Game.Tutorial;

/// <summary>The overlay comes and goes.</summary>
public sealed partial class TutorialManager
{
    /// <summary>The player wants no more of what the overlay shows, now or ever.</summary>
    public void SkipTutorial()
    {
        if (showingTip) SkipTips();
        else LeaveTutorial();
    }

    public void SkipTips()
    {
        EndTip();
        LeaveTips();
    }

    public void SwitchOffTutorial()
    {
        HideTutorialElements();
        tutorialing = isStepOver = false;
    }

    /// <summary>The screen is the player's; the tutorial goes on when its next step can.</summary>
    public void FadeOutTutorial() => Overlay?.AnimateDown();

    public void HideTutorialElements() => Overlay?.Hide();

    /// <summary>To be called before a change of scenes. Leaving home late in the tutorial ends it.</summary>
    public void SceneChangedResetTutorialState()
    {
        bool isThrough = GameController.CurrentScene == GameSceneName.MainScene && tutorialing
            && CurrentStep >= TutorialStep.ExpShipUpgraded && My.ShipLevel >= 2;
        if (isThrough) UserManager.Instance.UpdateTutorialStep(TutorialStep.EndPhase);
        HideTutorialElements();
    }

    /// <summary>What the player is asked to drag there now.</summary>
    public static SceneObject? LoadFor(SceneObject? goal) =>
        TutorialBlocker.blockersAreUp && Overlay?.Shown is { Type: TutorialType.Drag } shown && shown.Goal == goal ? shown.Object : null;

    /// <summary>Lets the player see through the speech panel.</summary>
    public void SetTutorialPanelAlpha(float alpha)
    {
        if (tutorialing) Overlay?.FadeSpeech(alpha);
    }

    private void StartTutorial()
    {
        tutorialing = true;
        BroadcastDoTutorial();
    }

    /// <summary>The device knows it too: the server may have been away when the player said so.</summary>
    private bool HasSkipped(UserStatus what) => My.User.UserHasStatus(what) || Stage.Platform.Prefs.Has($"{what}");

    private static void TellSkipped(UserStatus what) =>
        UserManager.Instance.SetUserStatusState(what, true, Unheard.Keep($"{what}", "1"));

    private static void LeaveTips()
    {
        tipsSkipped = true;
        if (!My.User.UserHasStatus(UserStatus.SkippedTips)) TellSkipped(UserStatus.SkippedTips);
    }

    private void LeaveTutorial()
    {
        tutorialSkipped = true;
        bool hasBasics = CurrentStep >= BasicsOver;
        CurrentStep = hasBasics ? OrdersOver : BasicsOver;
        SwitchOffTutorial();
        if (My.User.UserHasStatus(UserStatus.SkippedTutorial)) return;
        Store(CurrentStep);
        if (!hasBasics) TellSkipped(UserStatus.SkippedTutorial);
    }
}
