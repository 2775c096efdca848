namespace Orvane.Game.Engine.Shared.Extensions;

public static class TaskExtensions
{
    /// <summary>The reward waits for the player.</summary>
    public static bool IsCollectable(this OvTask task) => Pending.Noted(false);
}
