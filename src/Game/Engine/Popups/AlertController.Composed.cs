namespace Orvane.Game.Engine.Popups;

/// <summary>Alerts of any template, which their callers put together.</summary>
public static partial class AlertController
{
    private static readonly PerRun<List<(string Template, Alert Alert)>> composed = new(static () => []);

    public static bool IsFocusedAlertUserDismissible => FocusedAlert is not { UserDismissible: false };

    /// <summary>The topmost alert. Asked with every frame.</summary>
    private static Alert? FocusedAlert
    {
        get
        {
            Alert? top = null;
            foreach ((_, Alert alert) in composed.Value)
                if (alert.IsShown && (top == null || alert.Object.Index > top.Object.Index)) top = alert;
            return top;
        }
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

    public static void HideAllAlerts()
    {
        foreach ((_, Alert alert) in composed.Value.ToArray()) alert.HideAlert();
    }

    /// <summary>Alerts that the player may not send away stay.</summary>
    public static void DismissAllAlerts()
    {
        foreach ((_, Alert alert) in composed.Value.ToArray()) alert.DismissAlert();
    }

    public static void DismissFocusedAlert() => FocusedAlert?.DismissAlert();

    private static T? FindHidden<T>(string templateName) where T : Alert =>
        composed.Value.Find(known => known.Template == templateName && known.Alert is T { IsShown: false }).Alert as T;

    private static T Compose<T>(string templateName) where T : Alert
    {
        T alert = GameRun.Current.Stage.Templates.CreateHidden(templateName, Canvas.Object).Get<T>()
            ?? throw new InvalidOperationException($"The template '{templateName}' has no {typeof(T).Name} on its root.");
        composed.Value.Add((templateName, alert));
        return alert;
    }
}
