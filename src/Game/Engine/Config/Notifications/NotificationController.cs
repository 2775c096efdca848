using Orvane.Model.Rules;

namespace Orvane.Game.Engine.Config.Notifications;

/// <summary>Reminders for players who are away: a collector is full, a training is over.</summary>
public sealed class NotificationController
{
    private const double WorthAReminder = 1800, SoonOver = 360;

    private static readonly PerRun<NotificationController> _instance = new(() => new());

    public NotificationHandler? currentNotificationHandler { get; set; } = new NotificationSchedule();

    public static NotificationController Instance() => _instance.Value;

    /// <summary>The date is in UTC. A reminder replaces the one of the same type and identifier.</summary>
    public void SendNotification(string title, string message, DateTime date, NotificationType type, int identifier) =>
        currentNotificationHandler?.SendNotification(title, ColorCodes.Remove(message), date, type, identifier);

    public void CancelNotification(NotificationType type, int identifier) =>
        currentNotificationHandler?.CancelNotification(type, identifier);
    public void CancelAllNotifications() => currentNotificationHandler?.CancelAllNotifications();

    /// <summary>Sets the reminder for the moment when the last collector is full. What is full soon needs none.</summary>
    public static void UpdateResourceNotification()
    {
        DateTime now = SharedManager.Instance.CurrentTime();
        IEnumerable<OvRoom> collectors = Lookups.Current.PlayerShip?.Rooms.Where(CollectsResources) ?? [];
        double seconds = (collectors.Select(room => room.ManufactureFullDate).Append(now).Max() - now).TotalSeconds;
        if (seconds > WorthAReminder)
        {
            Instance().SendNotification("Resource Collection".Translate(), "Resource collectors are full!".Translate(),
                GameRun.Current.Time.GetUtcNow().UtcDateTime.AddSeconds(seconds), NotificationType.Resource, 0);
        }
        else if (seconds < SoonOver) Instance().CancelNotification(NotificationType.Resource, 0);
    }

    private static bool CollectsResources(OvRoom room) => room.RoomStatus != RoomStatus.Inventory
        && room.RoomDesign is { RoomType: RoomType.Gas or RoomType.Mineral or RoomType.Supply, ManufactureRate: > 0 };
}
