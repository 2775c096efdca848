/*
 * Takes the reminders that NotificationController passes on, each known by its type and identifier
 * together.
 */
namespace Orvane.Game.Engine.Config.Notifications;

/// <summary>Where reminders go.</summary>
public interface NotificationHandler
{
    void SendNotification(string title, string message, DateTime date, NotificationType type, int identifier);
    void CancelNotification(NotificationType type, int identifier);
    void CancelAllNotifications();
}
