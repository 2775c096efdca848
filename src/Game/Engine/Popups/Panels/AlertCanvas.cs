namespace Orvane.Game.Engine.Popups.Panels;

/// <summary>The canvas of all popups, with the backdrop beneath them and what covers the whole screen.</summary>
public sealed class AlertCanvas : Component
{
    public SceneObject greyScreen = null!, alarmEffect = null!, transitionOverlay = null!, loadIcon = null!;
    public Text transitionOverlayMiddleText = null!, transitionOverlayBottomText = null!;

    /// <summary>No touch reaches what lies beneath the popups.</summary>
    public void ShowScreenBlocker() => Pending.Note();

    public void HideScreenBlocker() => Pending.Note();

    /// <summary>A press on the backdrop.</summary>
    public void ScreenBlockerClicked() => Pending.Note();

    /// <summary>The animation of the quick fade calls it at its end.</summary>
    public void QuickTransitionEnded() => AlertController.QuickTransitionEnded();

    public void EnableAlarmEffect() => alarmEffect.Active = true;
    public void DisableAlarmEffect() => alarmEffect.Active = false;
}
