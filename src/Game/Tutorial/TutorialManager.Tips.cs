using Orvane.Game.Net.Account;

namespace Orvane.Game.Tutorial;

/// <summary>Tips that a player sees once, where they are first of use. Each ends with a tap.</summary>
public sealed partial class TutorialManager
{
    /// <summary>Before this step, the tutorial itself has enough to say.</summary>
    private const TutorialStep FirstStepWithTips = TutorialStep.MidBreak;

    /// <summary>False when the player knows the tip or is busy with something else.</summary>
    public bool CanRunTutorialTip(TutorialTip tip) =>
        !IsVisit && !tipsSkipped && !showingTip && !(tutorialing && CurrentStep < FirstStepWithTips)
        && !ScreenLock && (My.User.TipStatus & 1L << (int)tip) == 0;

    /// <summary>Does nothing when the player knows the tip or is busy with something else.</summary>
    public void ShowTip(TutorialTip tip) => RunTutorialTip(tip, null);

    /// <summary>Shows a tip beside the thing that it is about.</summary>
    public void RunTutorialTip(TutorialTip tip, Explanation? about)
    {
        if (!CanRunTutorialTip(tip) || !TipTexts.All.TryGetValue(tip, out string? text)) return;
        showingTip = true;
        TutorialController.SetupTutorialCanvas();
        if (about is { Pans: true, Object: { } thing }) GameController.CurrentSceneController?.PanCameraToTarget(thing);
        Overlay!.RevealObject(text, about, isTip: true);
        StoreTips(1L << (int)tip);
    }

    private static void StoreTips(long seen)
    {
        if ((My.User.TipStatus | seen) == My.User.TipStatus) return;
        My.User.TipStatus |= seen;
        UserManager.Instance.UpdateTutorialTipStatus(My.User.TipStatus);
    }

    /// <summary>False when there is none.</summary>
    public bool EndTip()
    {
        if (!showingTip) return false;
        showingTip = false;
        foreach (GreyScreen screen in Stage.FindAll<GreyScreen>()) screen.IgnoreForAMoment();
        FadeOutTutorial();
        return true;
    }
}
