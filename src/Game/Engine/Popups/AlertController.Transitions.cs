namespace Orvane.Game.Engine.Popups;

/// <summary>What covers the whole screen between two scenes.</summary>
public static partial class AlertController
{
    private static readonly PerRun<Action?> quickEndAction = new();

    public static void ToggleTransitionScreen(bool show, string bottomText = "", string middleText = "") =>
        Fade(show, isHalf: false, bottomText, middleText);

    public static void ToggleTransitionScreenHalfFade(bool show, string bottomText = "", string middleText = "") =>
        Fade(isFull: false, show, bottomText, middleText);

    public static void QuickTransitionEnded() => quickEndAction.Value?.Invoke();

    /// <summary>0 when nothing is covered, 1 when all is.</summary>
    public static float GetTransitionProgress() => alertCanvas.Value.Exists() ? Canvas.transitionOverlay.Alpha : 0;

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
