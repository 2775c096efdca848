namespace Orvane.Game.Engine.Config.Notifications;

/// <summary>A note that slides in from the top while the player goes on.</summary>
public interface NotificationInterface
{
    void SetButtonState(bool state);
    void ClearModelReference();

    /// <summary>The note is going by itself.</summary>
    bool IsDismissing { get; }

    /// <summary>Runs when the note has gone by itself.</summary>
    void SetDismissAction(Action<bool> action);

    /// <summary>Runs at once when the player sends the note away.</summary>
    void SetDismissNowAction(Action<bool> action);

    void AnimateUI();
}
