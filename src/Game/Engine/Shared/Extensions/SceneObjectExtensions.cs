namespace Orvane.Game.Engine.Shared.Extensions;

/// <summary>What happens to an object later, and short movements that draw the eye.</summary>
public static partial class SceneObjectExtensions
{
    /// <summary>Does something after some time, unless the object has gone by then.</summary>
    public static Routine After(this SceneObject item, float seconds, Action action) => SharedManager.Instance.DelayAction(() =>
    {
        if (item.Exists()) action();
    }, seconds);

    /// <summary>The object swells once and is as before.</summary>
    public static void Pulse(this SceneObject item, float scaleMultiplier, float duration)
    {
        item.Box.Scale = Vector2.One;
        item.Grow(scaleMultiplier, duration / 2).Then(() => item.Grow(1, duration / 2));
    }
}
