using Orvane.Game.Battle.Scene;

namespace Orvane.Game.Engine.Popups;

/// <summary>What covers the whole screen between two scenes and before a battle.</summary>
public static partial class AlertController
{
    private static readonly PerRun<bool> newVsTransition = new();
    private static readonly PerRun<Action?> quickEndAction = new();

    /// <summary>The screen that now shows who fights whom is the one of the leagues.</summary>
    private static bool isNewVsTransition { get => newVsTransition.Value; set => newVsTransition.Value = value; }

    /// <summary>The player reads who fights whom.</summary>
    public static bool IsVersusScreenUp => alertCanvas.Value.Exists() && Canvas.IsVersusScreenUp;

    public static void ToggleTransitionScreen(bool show, string bottomText = "", string middleText = "") =>
        Fade(show, false, bottomText, middleText);

    public static void ToggleTransitionScreenHalfFade(bool show, string bottomText = "", string middleText = "") =>
        Fade(false, show, bottomText, middleText);

    /// <summary>The action runs when the screen is covered, or clear again.</summary>
    public static void TriggerQuickTransitionScreen(bool show, Action? endAction = null)
    {
        SetupAlertCanvas();
        quickEndAction.Value = endAction;
        Canvas.ShowTransitionTexts("", "");
        if (show) Canvas.logo.Active = false;
        Canvas.Object.Get<Animator>()!["quickFade"] = show;
    }

    public static void QuickTransitionEnded() => quickEndAction.Value?.Invoke();

    /// <summary>From 0, when nothing is covered, to 1.</summary>
    public static float GetTransitionProgress() => alertCanvas.Value.Exists() ? Canvas.transitionOverlay.Alpha : 0;

    /// <summary>Shows who fights whom; leagues have a screen of their own. The one that was shown is the one that is hidden.</summary>
    public static void ToggleVSTransitionScreen(bool show, OvBattle? battleModel = null, Action? animationEndAction = null) =>
        ToggleVersus(show, show ? battleModel?.BattleType == BattleType.NewLeague : isNewVsTransition, battleModel, animationEndAction);

    public static void ToggleNewVSTransitionScreen(bool show, OvBattle? battleModel = null, Action? animationEndAction = null) =>
        ToggleVersus(show, true, battleModel, animationEndAction);

    public static void RunAdventureBattle()
    {
        if (GameController.CurrentScene is not (GameSceneName.LoadingScene or GameSceneName.IntroScene))
            GameController.CurrentSceneController?.LoadNextScene(nameof(GameSceneName.AdventureScene), "");
    }

    private static void ToggleVersus(bool show, bool isNew, OvBattle? battle, Action? endAction)
    {
        SetupAlertCanvas();
        isNewVsTransition = show && isNew;
        VersusScreen screen = isNew ? Canvas.newVSTransitionScreen : Canvas.vsTransitionScreen;
        if (show)
        {
            screen.Object.Active = true;
            screen.UpdateUI(battle);
        }
        screen.ToggleVisibility(show, endAction);
    }

    private static void Fade(bool isFull, bool isHalf, string bottomText, string middleText)
    {
        SetupAlertCanvas();
        Canvas.ShowTransitionTexts(bottomText, middleText);
        // While it opens it stays as it was.
        if (isFull || isHalf) Canvas.logo.Active = isFull;
        Animator animator = Canvas.Object.Get<Animator>()!;
        animator["fade"] = isFull;
        animator["halfFade"] = isHalf;
        // Whoever closed the quick one may have gone with the last scene.
        if (!isFull && !isHalf) animator["quickFade"] = false;
    }
}
