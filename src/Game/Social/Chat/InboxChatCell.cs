namespace Orvane.Game.Social.Chat;

/// <summary>A message of the inbox, there or as a note at the top of the screen.</summary>
public sealed class InboxChatCell : ChatCell, NotificationInterface
{
    /// <summary>It is a note at the top of the screen, and no part of the inbox.</summary>
    public bool singleCellMode;

    public void SetButtonState(bool state) => Pending.Note();
    public void ClearModelReference() => Pending.Note();
    public bool IsDismissing { get; private set; }
    public void SetDismissAction(Action<bool> action) => Pending.Note();
    public void SetDismissNowAction(Action<bool> action) => Pending.Note();
    public void AnimateUI() => Pending.Note();
}
