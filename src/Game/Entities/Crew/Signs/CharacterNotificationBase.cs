namespace Orvane.Game.Entities.Crew.Signs;

/// <summary>A badge above a crew member: an icon, or the time until something ends.</summary>
public abstract class CharacterNotificationBase : Component
{
    public SceneObject notificationIcon = null!, notificationText = null!;

    private Action? lastEndAction;
    private bool isCounting;
    private int shown;

    protected DateTime LastEndDate { get; private set; }

    /// <summary>It has not been stopped, so its end will be told.</summary>
    protected bool TimerRunning { get; private set; }

    /// <summary>One that was stopped shows the time to its end all the same.</summary>
    protected virtual bool CountsOnWhenStopped => false;

    public void SetNotificationStates(bool iconState, bool textState)
    {
        notificationIcon.Active = iconState;
        notificationText.Active = textState;
    }

    public void SetNotificationIcon(SpriteDesign? donateSprite)
    {
        notificationIcon.SetImageSprite(donateSprite);
        notificationText.Active = true;
    }

    /// <summary>Takes the place of a countdown that still runs, whose end nobody hears then.</summary>
    public void StartTimer(DateTime endDate, Action? endAction)
    {
        LastEndDate = endDate;
        lastEndAction = endAction;
        isCounting = true;
        TimerRunning = true;
        shown = -1;
        Count();
    }

    public void StopNotificationTimer() => TimerRunning = false;
    public void DestroyNotification() => Object.Destroy();

    protected void Pause() => isCounting = false;
    protected void Resume() => isCounting = true;

    protected override void Update()
    {
        if (isCounting) Count();
    }

    private void Count()
    {
        double left = (LastEndDate - SharedManager.Instance.CurrentTime()).TotalSeconds;
        if ((int)left != shown && notificationText.Get<Text>() is { } text) text.Value = SharedManager.Instance.ConvertTimeToString(shown = (int)left);
        if (left > 0 && (TimerRunning || CountsOnWhenStopped)) return;
        bool isHeard = TimerRunning;
        Action? end = lastEndAction;
        isCounting = false;
        TimerRunning = false;
        lastEndAction = null;
        if (isHeard) end?.Invoke();
    }
}
