namespace Orvane.Game.Entities.Crew.Signs;

/// <summary>A badge above a crew member: an icon, or the time until something ends. Nobody counts while it is hidden.</summary>
public sealed class CharacterNotification : Component
{
    public SceneObject notificationIcon = null!, notificationText = null!;

    private DateTime end;
    private Action? endAction;
    private bool isCounting;
    private int shown;

    public void SetNotificationStates(bool iconState, bool textState)
    {
        notificationIcon.Active = iconState;
        notificationText.Active = textState;
    }

    public void SetNotificationIcon(SpriteDesign? donateSprite) => notificationIcon.SetImageSprite(donateSprite);

    /// <summary>Takes the place of a countdown that still runs, whose end nobody hears then.</summary>
    public void StartTimer(DateTime endDate, Action? endAction)
    {
        end = endDate;
        this.endAction = endAction;
        isCounting = true;
        shown = -1;
        Count();
    }

    public void DestroyNotification() => Object.Destroy();

    protected override void Update()
    {
        if (isCounting) Count();
    }

    private void Count()
    {
        double left = (end - My.Now).TotalSeconds;
        if ((int)left != shown && notificationText.Get<Text>() is { } text)
            text.Value = SharedManager.Instance.ConvertTimeToString(shown = (int)left, TimeFormat.Single);
        if (left > 0) return;
        isCounting = false;
        endAction?.Invoke();
    }
}
