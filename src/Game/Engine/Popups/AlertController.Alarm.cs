using Orvane.Game.Galaxy;
using Orvane.Game.Home.Scene;

namespace Orvane.Game.Engine.Popups;

/// <summary>The red light over the whole screen.</summary>
public static partial class AlertController
{
    private static readonly PerRun<Routine?> alarmStopRoutine = new();

    public static void ShowAlarm()
    {
        if (alertCanvas.Value.Exists()) Canvas.EnableAlarmEffect();
    }

    /// <summary>Another call begins the time anew.</summary>
    public static void ShowTemporaryAlarm(float duration = 5)
    {
        if (!alertCanvas.Value.Exists()) return;
        Canvas.EnableAlarmEffect();
        alarmStopRoutine.Value?.Stop();
        alarmStopRoutine.Value = SharedManager.Instance.DelayAction(StopAlarm, duration);
    }

    public static void StopAlarm()
    {
        if (!alertCanvas.Value.Exists()) return;
        Canvas.DisableAlarmEffect();
        alarmStopRoutine.Value?.Stop();
        alarmStopRoutine.Value = null;
    }

    /// <summary>Leads the player of the home scene to the quiz that tells people from machines.</summary>
    public static void TriggerUserAuthenticationSequence()
    {
        SetupAlertCanvas();
        if (GameController.CurrentScene != GameSceneName.MainScene || Canvas.IsVersusScreenUp) return;
        if (GalaxyTransitionController.Instance is { IsGalaxyMapVisible: true }) GalaxySceneController.Instance?.TriggerAlarm();
        else MainSceneController.Instance?.TriggerAlarm();
        Canvas.EnableAlarmEffect();
    }
}
