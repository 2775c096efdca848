/*
 * Shows alerts by template name and keeps them for reuse. ShowAlert takes a hidden alert of that
 * template or makes one, lets the caller fill it, blocks touches beneath and brings it to the
 * front. When an alert hides, a handler added at its showing lifts the blocker if no other is
 * left. What is shown and which alert has the focus is worked out from the alerts list at each
 * question, not stored.
 */
using Orvane.Game.Engine.Layer.Data;
using Orvane.Game.Engine.Layer.Scenes;

namespace Orvane.Game.Engine.Layer.Alerts;

/// <summary>The engine layer's alerts, on a canvas that outlives the scenes. A hidden alert serves again.</summary>
public sealed class AlertController
{
    private static readonly PerRun<AlertController> _instance = new(() => new());
    private static readonly PerRun<bool> usesSceneContainer = new();

    private readonly Stage stage = GameRun.Current.Stage;
    /// <summary>
    /// One template may have several entries, as a second alert is made while the first is still
    /// shown.
    /// </summary>
    private readonly List<(string Template, Alert Alert)> alerts = [];
    private SceneObject? alertCanvas;

    /// <summary>
    /// The canvas is chosen here, so UseSceneAlertContainer must be set before; a later change
    /// takes effect through UpdateCanvasContainer.
    /// </summary>
    private AlertController() => SetupAlertCanvas();

    public static AlertController Instance => _instance.Value;

    /// <summary>The scene has a place for the alerts.</summary>
    public static bool UseSceneAlertContainer { get => usesSceneContainer.Value; set => usesSceneContainer.Value = value; }

    public bool IsAlertShown => Shown.Any();
    /// <summary>
    /// Also true when no alert is shown, since null doesn't match the pattern.
    /// </summary>
    public bool IsFocusedAlertUserDismissible => FocusedAlert is not { UserDismissible: false };

    private static string AlertCanvasLoadPath => TeConfig.AlertTemplateLocation + "AlertCanvas";

    /// <summary>
    /// Evaluated anew at each use. Exists() leaves out alerts whose object was destroyed, though
    /// their entries stay in the list.
    /// </summary>
    private IEnumerable<Alert> Shown => alerts.Select(known => known.Alert).Where(alert => alert.Exists() && alert.IsShown);

    /// <summary>The topmost.</summary>
    private Alert? FocusedAlert => Shown.MaxBy(alert => alert.Object.Index);

    /// <summary>The action fills the alert before it is seen.</summary>
    public void ShowAlert<T>(string templateName, Action<T>? configAction) where T : Alert
    {
        // Without a usable template nothing happens, and configAction isn't run either.
        if ((FindHidden<T>(templateName) ?? Make<T>(templateName)) is not { } alert) return;
        configAction?.Invoke(alert);
        // Added after configAction, so that a plain assignment to visibilityDelegate in there
        // can't wipe it out.
        alert.visibilityDelegate += isShown =>
        {
            if (!isShown && !IsAlertShown) DisableScreenBlocker();
        };
        EnableScreenBlocker();
        alert.Object.BringToFront();
        alert.ShowAlert();
        GameSceneController.CurrentUIController?.UIAlertVisible(true, UIEvent.Opened, alert);
    }

    public void HideAllAlerts()
    {
        // Works on a copy, because a callback may show another alert and so add to the list during
        // the loop. An alert opened that way isn't in the copy and stays.
        foreach (Alert alert in Shown.ToArray()) alert.HideAlert();
    }

    /// <summary>Those that the player may not send away stay.</summary>
    public void DismissAllAlerts()
    {
        foreach (Alert alert in Shown.ToArray()) alert.DismissAlert();
    }

    /// <summary>
    /// Reaches the topmost alert only. If that one isn't dismissible, nothing happens, and those
    /// beneath stay too.
    /// </summary>
    public void DismissFocusedAlert() => FocusedAlert?.DismissAlert();

    /// <summary>To be called when another scene has another place for the alerts.</summary>
    public void UpdateCanvasContainer()
    {
        if (UseSceneAlertContainer) SetupAlertCanvas();
    }

    /// <summary>
    /// Does nothing when there is no canvas or it has no AlertCanvasInterface.
    /// </summary>
    public static void EnableScreenBlocker() => Instance.alertCanvas?.Get<AlertCanvasInterface>()?.ShowScreenBlocker();
    public static void DisableScreenBlocker() => Instance.alertCanvas?.Get<AlertCanvasInterface>()?.HideScreenBlocker();

    private void SetupAlertCanvas()
    {
        // The scene's container becomes null when there is no current UI controller. The canvas
        // from the template is created under Scenes.Lasting, and without that template the field
        // stays as it was.
        if (UseSceneAlertContainer) alertCanvas = GameSceneController.CurrentUIController?.GetAlertContainer();
        else if (stage.Templates.Has(AlertCanvasLoadPath)) alertCanvas = stage.Templates.Create(AlertCanvasLoadPath, stage.Scenes.Lasting);
    }

    /// <summary>
    /// Both the name and the type must fit: an alert made from the same template but of another
    /// type than T is passed over.
    /// </summary>
    private T? FindHidden<T>(string templateName) where T : Alert =>
        alerts.Where(known => known.Template == templateName).Select(known => known.Alert).OfType<T>().FirstOrDefault(alert => alert.Exists() && !alert.IsShown);

    private T? Make<T>(string templateName) where T : Alert
    {
        string path = TeConfig.AlertTemplateLocation + templateName;
        if (!stage.Templates.Has(path)) return null;
        // Created hidden, so that ShowAlert can fill it before it is seen. It is listed for reuse
        // only if it has a T; otherwise an error is logged and null returned.
        T? alert = stage.Templates.CreateHidden(path, alertCanvas).Get<T>();
        if (alert != null) alerts.Add((templateName, alert));
        else stage.Run.Log.Error("Tried to ShowAlert() from a prefab that doesnt have an Alert Component");
        return alert;
    }
}
