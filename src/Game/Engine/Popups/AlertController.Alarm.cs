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
}
