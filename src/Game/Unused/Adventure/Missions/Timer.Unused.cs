namespace Orvane.Game.Adventure.Missions;

public sealed partial class Timer
{
    /// <summary>Arms it. What was to come at the end of the last countdown comes now, if that one was to hide the timer.</summary>
    public void SetTimer(DateTime newEndDate, bool deactivate, Action? newEndAction)
    {
        if (deactivateOnEnd) endAction?.Invoke();
        endDate = newEndDate;
        deactivateOnEnd = deactivate;
        endAction = newEndAction;
    }

    public void StartTimer()
    {
        started = true;
        timerText.Object.Active = true;
    }
}
