using System.Collections;
using System.Text.Json;

namespace Orvane.Game.Engine.Config.Notifications;

/// <summary>
/// Tells the player of what happens while they look at something else. A desktop has nobody who would deliver reminders while the game
/// is closed, but those that are still to come wait among the player's own settings for its next run.
/// </summary>
public sealed class NotificationSchedule : NotificationHandler
{
    internal const string Key = "Reminders";

    private const float SecondsBetweenLooks = 1;

    private readonly Dictionary<(NotificationType, int), Reminder> reminders = [];
    private Routine? watch;

    public NotificationSchedule()
    {
        // What came due meanwhile is to be seen in the game.
        foreach (Reminder reminder in ReadKept())
            if (reminder.Date > Now) reminders[(reminder.Type, reminder.Identifier)] = reminder;
        Watch();
    }

    public IReadOnlyDictionary<(NotificationType Type, int Identifier), Reminder> Reminders => reminders;

    private static Prefs Prefs => GameRun.Current.Stage.Platform.Prefs;
    private static DateTime Now => GameRun.Current.Time.GetUtcNow().UtcDateTime;

    public void SendNotification(string title, string message, DateTime date, NotificationType type, int identifier)
    {
        reminders[(type, identifier)] = new(title, message, date, type, identifier);
        Keep();
        Watch();
    }

    public void CancelNotification(NotificationType type, int identifier)
    {
        if (reminders.Remove((type, identifier))) Keep();
    }

    public void CancelAllNotifications()
    {
        reminders.Clear();
        Keep();
    }

    private static Reminder[] ReadKept()
    {
        if (Prefs.GetText(Key) is not { Length: > 0 } kept) return [];
        try
        {
            return JsonSerializer.Deserialize<Reminder[]>(kept) ?? [];
        }
        catch (JsonException fault)
        {
            GameRun.Current.Log.Warning($"The reminders can't be read. {fault.Message}");
            return [];
        }
    }

    private void Keep()
    {
        Prefs.Set(Key, JsonSerializer.Serialize(reminders.Values));
        PlayerPrefsHelper.Save();
    }

    private void Watch()
    {
        if (reminders.Count > 0 && watch is not { IsDone: false }) watch = SharedManager.Instance.Run(WatchReminders());
    }

    private IEnumerator WatchReminders()
    {
        Wait pause = Wait.RealSeconds(SecondsBetweenLooks);
        while (reminders.Count > 0)
        {
            yield return pause;
            DateTime now = Now;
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
    public readonly record struct Reminder(string Title, string Message, DateTime Date, NotificationType Type, int Identifier);
}
