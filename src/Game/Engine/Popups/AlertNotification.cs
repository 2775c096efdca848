namespace Orvane.Game.Engine.Popups;

/// <summary>One toast, from its making until it has left the screen.</summary>
public sealed class AlertNotification(int notificationId, SceneObject sceneObject, AlertType alertType)
{
    public int notificationId { get; } = notificationId;
    public SceneObject sceneObject { get; } = sceneObject;
    public AlertType alertType { get; } = alertType;

    /// <summary>It has begun to leave, and is in the way until it is gone.</summary>
    public bool IsLeaving { get; set; }

    /// <summary>Where it rests below the upper edge. Newer ones can push it down.</summary>
    public float Place { get; set; }
}
