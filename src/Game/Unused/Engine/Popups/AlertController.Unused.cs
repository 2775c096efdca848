/*
 * Shows alerts made from templates, runs the quick fade and offers shortcuts into other popups.
 * Alerts and fades both set up the alert canvas first, because they use it as parent or as the
 * holder of the animator. Composed alerts stay in a list with their template name, where a later
 * call finds a hidden one to use again.
 */
namespace Orvane.Game.Engine.Popups;

public static partial class AlertController
{
    /// <summary>Presses the button of the panel that tells of a lost connection.</summary>
    public static void InvokeEnforcedAlert()
    {
        if (disconnectPanel.IsOpen) Find<DisconnectionPanel>(disconnectPanel)!.ReconnectClicked();
    }

    public static void ShowAlertWithTitleIcon(SpriteDesign? titleIcon, AlertContent content) =>
        ShowAlert(content with { TitleIcon = titleIcon });
    public static void RunAdventureBattle()
    {
        // Does nothing during the loading and intro scenes.
        if (GameController.CurrentScene is not (GameSceneName.LoadingScene or GameSceneName.IntroScene))
            GameController.LeaveFor(nameof(GameSceneName.AdventureScene));
    }

    /// <summary>The action fills the alert before it is seen. One that has been hidden serves again.</summary>
    public static void ShowAlert<T>(string templateName, Action<T>? configAction) where T : Alert
    {
        SetupAlertCanvas();
        T alert = FindHidden<T>(templateName) ?? Compose<T>(templateName);
        configAction?.Invoke(alert);
        alert.Object.BringToFront();
        alert.ShowAlert();
    }

    public static void DismissFocusedAlert() => FocusedAlert?.DismissAlert();

    /// <summary>The action runs when the screen is covered, or clear again.</summary>
    public static void TriggerQuickTransitionScreen(bool show, Action? endAction = null)
    {
        SetupAlertCanvas();
        // Replaces the action of an earlier call, even with null.
        quickEndAction.Value = endAction;
        Canvas.ShowTransitionTexts("", "");
        // The logo is only switched off here; clearing the screen leaves it as it is.
        if (show) Canvas.logo.Active = false;
        Canvas.Object.Get<Animator>()!["quickFade"] = show;
    }

    /// <summary>
    /// Template and type must both match. Without a match, the default tuple yields null.
    /// </summary>
    private static T? FindHidden<T>(string templateName) where T : Alert =>
        composed.Value.Find(known => known.Template == templateName && known.Alert is T { IsShown: false }).Alert as T;

    private static T Compose<T>(string templateName) where T : Alert
    {
        // Created hidden, so the caller can fill it before it is seen.
        T alert = GameRun.Current.Stage.Templates.CreateHidden(templateName, Canvas.Object).Get<T>()
            ?? throw new InvalidOperationException($"The template '{templateName}' has no {typeof(T).Name} on its root.");
        composed.Value.Add((templateName, alert));
        return alert;
    }
}
