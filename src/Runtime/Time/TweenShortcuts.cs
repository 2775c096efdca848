using System.Numerics;

namespace Orvane.Runtime;

/// <summary>The changes of an object that nearly every screen uses.</summary>
public static class TweenShortcuts
{
    /// <summary>Moves the object's place beside its anchor.</summary>
    public static Tween Slide(this SceneObject item, Vector2 to, float seconds) =>
        Change(item, seconds, item.Box.Offset, to, static (item, place) => item.Box.Offset = place);

    /// <summary>Moves the object as seen from its parent.</summary>
    public static Tween Move(this SceneObject item, Vector2 to, float seconds) =>
        Change(item, seconds, item.Box.Position, to, static (item, place) => item.Box.Position = place);

    /// <summary>Moves the object in the world or on its canvas.</summary>
    public static Tween MoveInWorld(this SceneObject item, Vector2 to, float seconds) =>
        Change(item, seconds, item.Box.WorldPosition, to, static (item, place) => item.Box.WorldPosition = place);

    public static Tween Grow(this SceneObject item, float to, float seconds) => item.Grow(new Vector2(to), seconds);

    public static Tween Grow(this SceneObject item, Vector2 to, float seconds) =>
        Change(item, seconds, item.Box.Scale, to, static (item, scale) => item.Box.Scale = scale);

    public static Tween Turn(this SceneObject item, float to, float seconds)
    {
        float from = item.Box.Rotation;
        return item.Stage.Tweens.Change(item, seconds, t => item.Box.Rotation = float.Lerp(from, to, t));
    }

    public static Tween Fade(this SceneObject item, float to, float seconds)
    {
        float from = item.Alpha;
        return item.Stage.Tweens.Change(item, seconds, t => item.Alpha = float.Lerp(from, to, t));
    }

    public static Tween Tint(this Drawable drawable, Color to, float seconds)
    {
        Color from = drawable.Color;
        return drawable.Stage.Tweens.Change(drawable.Object, seconds, t => drawable.Color = Color.Mix(from, to, t));
    }

    private static Tween Change(SceneObject item, float seconds, Vector2 from, Vector2 to, Action<SceneObject, Vector2> write) =>
        item.Stage.Tweens.Change(item, seconds, t => write(item, Vector2.Lerp(from, to, t)));
}
