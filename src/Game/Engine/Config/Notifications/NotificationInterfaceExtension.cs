namespace Orvane.Game.Engine.Config.Notifications;

public static class NotificationInterfaceExtension
{
    /// <summary>The note is still there to be seen.</summary>
    public static bool IsValid(this NotificationInterface? notification) =>
        notification is Component component ? component.Exists() && component.Object.IsShown : notification != null;
}
