namespace Orvane.Game.Engine.Config.Notifications;

/// <summary>Reminders for players who are away: a collector is full, a training is over.</summary>
public sealed class NotificationController
{
    private static readonly PerRun<NotificationController> _instance = new(() => new());

    public static NotificationController Instance() => _instance.Value;

    /// <summary>The date is in UTC. A reminder replaces the one of the same type and identifier.</summary>
    public void SendNotification(string title, string message, DateTime date, NotificationType type, int identifier) => Pending.Note();

    public void CancelNotification(NotificationType type, int identifier) => Pending.Note();
    public void CancelAllNotifications() => Pending.Note();

    /// <summary>Sets the reminder for the moment when the last collector is full.</summary>
    public static void UpdateResourceNotification() => Pending.Note();
}
