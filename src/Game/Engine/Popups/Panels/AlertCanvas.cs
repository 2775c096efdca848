namespace Orvane.Game.Engine.Popups.Panels;

/// <summary>The canvas of all popups, with the backdrop beneath them and what covers the whole screen.</summary>
public sealed class AlertCanvas : Component
{
    public SceneObject greyScreen = null!, alarmEffect = null!, transitionOverlay = null!, logo = null!;
    public Text transitionOverlayMiddleText = null!, transitionOverlayBottomText = null!;

    private Animator Grey => greyScreen.Get<Animator>()!;

    /// <summary>Keeps touches from what lies beneath the popups.</summary>
    /// <param name="isSeen">Below one that isn't seen yet, the screen stays as light or as dark as it is.</param>
    public void ShowScreenBlocker(bool isSeen = true)
    {
        ToggleScreenBlocker(true);
        if (isSeen) Grey["show"] = true;
    }

    public void HideScreenBlocker()
    {
        ToggleScreenBlocker(false);
        Grey["show"] = false;
    }

    public void PutScreenBlockerBelow(SceneObject popup)
    {
        int index = popup.Index - 1;
        if (greyScreen.Index != index) greyScreen.Index = greyScreen.Index > index ? index + 1 : index;
    }

    /// <summary>Popups with buttons of their own stay.</summary>
    public void ScreenBlockerClicked() => AlertController.DismissAllAlerts();

    /// <summary>The animation of the quick fade calls it at its end.</summary>
    public void QuickTransitionEnded() => AlertController.QuickTransitionEnded();

    public void EnableAlarmEffect() => alarmEffect.Active = true;
    public void DisableAlarmEffect() => alarmEffect.Active = false;

    public void ShowTransitionTexts(string bottomText, string middleText)
    {
        Show(transitionOverlayBottomText, bottomText);
        Show(transitionOverlayMiddleText, middleText);
    }

    protected override void LateUpdate() => AlertController.RefreshBackdrop();

    private static void Show(Text line, string text)
    {
        line.Object.Active = text != "";
        line.Value = text;
    }

    private void ToggleScreenBlocker(bool isOn)
    {
        greyScreen.AcceptsPointer = isOn;
        greyScreen.Get<Button>()!.Interactable = isOn;
    }
}
