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

    public static void HideAllAlerts()
    {
        foreach ((_, Alert alert) in composed.Value.ToArray()) alert.HideAlert();
    }

    /// <summary>Alerts that the player may not send away stay.</summary>
    public static void DismissAllAlerts()
    {
        foreach ((_, Alert alert) in composed.Value.ToArray()) alert.DismissAlert();
    }
}
