namespace Orvane.Game.Engine.Config.Notifications;

/// <summary>
/// The reminders that are due, kept as long as the game runs. A desktop has nobody who would deliver them while the game is closed.
/// </summary>
public sealed class NotificationSchedule : NotificationHandler
{
    private readonly Dictionary<(NotificationType, int), Reminder> reminders = [];

    public IReadOnlyDictionary<(NotificationType Type, int Identifier), Reminder> Reminders => reminders;

    public void SendNotification(string title, string message, DateTime date, NotificationType type, int identifier) =>
        reminders[(type, identifier)] = new(title, message, date);

    public void CancelNotification(NotificationType type, int identifier) => reminders.Remove((type, identifier));

    public void CancelAllNotifications() => reminders.Clear();

    /// <summary>The date is in UTC.</summary>
    public readonly record struct Reminder(string Title, string Message, DateTime Date);
}
