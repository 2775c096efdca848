using System.Numerics;

namespace Orvane.Runtime;

/// <summary>The changes of an object that nearly every screen uses.</summary>
public static class TweenShortcuts
{
    /// <summary>Moves the object's place beside its anchor.</summary>
    public static Tween Slide(this SceneObject item, Vector2 to, float seconds) =>
        Change(item, seconds, () => item.Box.Offset, (from, t) => item.Box.Offset = Vector2.Lerp(from, to, t));

    /// <summary>Moves the object as seen from its parent.</summary>
    public static Tween Move(this SceneObject item, Vector2 to, float seconds) =>
        Change(item, seconds, () => item.Box.Position, (from, t) => item.Box.Position = Vector2.Lerp(from, to, t));

    /// <summary>Moves the object in the world or on its canvas.</summary>
    public static Tween MoveInWorld(this SceneObject item, Vector2 to, float seconds) =>
        Change(item, seconds, () => item.Box.WorldPosition, (from, t) => item.Box.WorldPosition = Vector2.Lerp(from, to, t));

    public static Tween Grow(this SceneObject item, float to, float seconds) => item.Grow(new Vector2(to), seconds);

    public static Tween Grow(this SceneObject item, Vector2 to, float seconds) =>
        Change(item, seconds, () => item.Box.Scale, (from, t) => item.Box.Scale = Vector2.Lerp(from, to, t));

    public static Tween Turn(this SceneObject item, float to, float seconds) =>
        Change(item, seconds, () => item.Box.Rotation, (from, t) => item.Box.Rotation = float.Lerp(from, to, t));

    public static Tween Fade(this SceneObject item, float to, float seconds) =>
        Change(item, seconds, () => item.Alpha, (from, t) => item.Alpha = float.Lerp(from, to, t));

    public static Tween Tint(this Drawable drawable, Color to, float seconds) =>
        Change(drawable.Object, seconds, () => drawable.Color, (from, t) => drawable.Color = Color.Mix(from, to, t));

    /// <summary>One that waits begins from what is there when its turn has come.</summary>
    private static Tween Change<T>(SceneObject item, float seconds, Func<T> read, Action<T, float> write) where T : struct
    {
        T? from = null;
        return item.Stage.Tweens.Change(item, seconds, t => write(from ??= read(), t));
    }
}
