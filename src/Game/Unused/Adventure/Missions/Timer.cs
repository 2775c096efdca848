namespace Orvane.Game.Adventure.Missions;

/// <summary>Counts down to a date in a text, and does something when it has come.</summary>
public sealed class Timer : Component
{
    private const float RefreshSeconds = 0.3f;

    public Text timerText = null!;

    private float timeElapse;
    private bool started, deactivateOnEnd;
    private Action? endAction;

    /// <summary>The end, by the server's clock.</summary>
    public DateTime endDate { get; private set; }

    public void StopTimer(bool runEndAction)
    {
        OvsDebug.LogWarning($"{Object.Name} timer stopped");
        endDate = My.Now;
        if (runEndAction) endAction?.Invoke();
        started = false;
        if (!deactivateOnEnd) return;
        timerText.Object.Active = Object.Active = Enabled = false;
    }

    /// <summary>The time that is left, in seconds; below 0 after the end.</summary>
    public double GetTimeRemaining() => (endDate - My.Now).TotalSeconds;

    protected override void LateUpdate()
    {
        timeElapse += Stage.Clock.Delta;
        if (timeElapse <= RefreshSeconds) return;
        timeElapse = 0;
        if (!started) return;
        double left = GetTimeRemaining();
        if (left > 0) timerText.Value = SharedManager.Instance.ConvertTimeToString((int)left);
        else StopTimer(true);
    }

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
