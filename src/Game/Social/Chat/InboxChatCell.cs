using Orvane.Game.Home.Items;

namespace Orvane.Game.Social.Chat;

/// <summary>A message of the inbox, there or as a note at the top of the screen.</summary>
public sealed class InboxChatCell : ChatCell, NotificationInterface
{
    /// <summary>It is a note at the top of the screen, and no part of the inbox.</summary>
    public bool singleCellMode;

    public bool IsDismissing => false;

    /// <summary>The picture is that of what the message brings or tells of.</summary>
    public override void UpdateUI()
    {
        base.UpdateUI();
        if (OvMessageModel is { } letter && letter.ActivityArgumentResourceGroup.Concat(letter.ArgumentResourceGroup).FirstOrDefault() is { } content)
            badgeUserIcon.SetImageSprite(content.GetSpriteForReward(), nativeSize: false);
    }

    public void ClearModelReference() => OvMessageModel = null;

    /// <summary>There is no button on a note, nothing that moves, and nothing that it would have to wait for.</summary>
    public void SetButtonState(bool state) { }
    public void AnimateUI() { }
    public void SetDismissAction(Action<bool> action) => action(true);
    public void SetDismissNowAction(Action<bool> action) { }
}
