using System.Collections;

namespace Orvane.Game.Engine.Config.Notifications;

/// <summary>
/// Tells the player of what happens while they look at something else. Reminders last as long as the game runs: a desktop has nobody
/// who would deliver them afterwards.
/// </summary>
public sealed class NotificationSchedule : NotificationHandler
{
    private const float SecondsBetweenLooks = 1;

    private readonly Dictionary<(NotificationType, int), Reminder> reminders = [];
    private Routine? watch;

    public IReadOnlyDictionary<(NotificationType Type, int Identifier), Reminder> Reminders => reminders;

    public void SendNotification(string title, string message, DateTime date, NotificationType type, int identifier)
    {
        reminders[(type, identifier)] = new(title, message, date);
        if (watch is not { IsDone: false }) watch = SharedManager.Instance.Run(WatchReminders());
    }

    public void CancelNotification(NotificationType type, int identifier) => reminders.Remove((type, identifier));

    public void CancelAllNotifications() => reminders.Clear();

    private IEnumerator WatchReminders()
    {
        Wait pause = Wait.RealSeconds(SecondsBetweenLooks);
        while (reminders.Count > 0)
        {
            yield return pause;
            DateTime now = GameRun.Current.Time.GetUtcNow().UtcDateTime;
            foreach (((NotificationType, int) key, Reminder reminder) in reminders)
            {
                if (reminder.Date > now) continue;
                reminders.Remove(key);
                // While the game is being looked at, it shows there.
                if (!Configuration.Instance.HasFocus) Deliver(reminder);
            }
        }
    }

    private static void Deliver(Reminder reminder)
    {
        GameRun game = GameRun.Current;
        if (!game.Stage.Platform.Device.Notify(reminder.Title, reminder.Message)) game.Log.Info($"{reminder.Title}: {reminder.Message}");
    }

    /// <summary>The date is in UTC.</summary>
    public readonly record struct Reminder(string Title, string Message, DateTime Date);
}
