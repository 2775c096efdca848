namespace Orvane.Game.Engine.Layer.Extensions;

/// <summary>What the engine layer adds to boxes, objects and callbacks. Single margins are set as everywhere in the game.</summary>
public static class EngineExtensions
{
    public static void AddEventTrigger(this EventTrigger et, PointerMoment triggerType, Action<PointerEvent> action) => et.On(triggerType, action);

    /// <summary>The same margin on all sides.</summary>
    public static void TopBotRightLeft(this Box rt, float value) => rt.Top(value).Bottom(value).Right(value).Left(value);

    public static Vector2 GetWorldCenter(this Box rt)
    {
        Rect area = rt.Rect;
        return Vector2.Transform(new(area.X + area.Width / 2, area.Y + area.Height / 2), rt.ToRoot);
    }

    /// <summary>The middle of several points; the origin when there are none.</summary>
    public static Vector3 Center(this Vector3[]? vectors) =>
        vectors is { Length: > 0 } ? vectors.Aggregate((sum, next) => sum + next) / vectors.Length : default;

    /// <summary>The object swells once and is as before.</summary>
    public static void Pulse(this SceneObject item, float scaleMultiplier, float duration)
    {
        item.Box.Scale = Vector2.One;
        item.Grow(scaleMultiplier, duration / 2).Then(() => item.Grow(1, duration / 2));
    }

    public static void PulseColor(this Image image, Color pulseColor, Color endColor, float duration) =>
        image.Tint(pulseColor, duration / 2).Then(() => image.Tint(endColor, duration / 2));

    /// <summary>Moves all that is active below the object to a render layer, and the object itself unless only its children are meant.</summary>
    public static void MakeG0AsSameLayer(this SceneObject? g0, int targetLayer, bool isChildrenOnly = false)
    {
        if (!g0.Exists()) return;
        if (!isChildrenOnly) g0.Layer = targetLayer;
        foreach (SceneObject child in g0.Children)
            if (child.Active) child.MakeG0AsSameLayer(targetLayer);
    }

    /// <summary>Takes the game out of the player's way without ending it.</summary>
    public static void GracefulQuit() => GameRun.Current.Stage.Platform.Display.Minimise();

    /// <summary>An error in the callback is logged and goes no further.</summary>
    public static void TryInvoke(this Action? action)
    {
        try
        {
            action?.Invoke();
        }
        catch (Exception error)
        {
            GameRun.Current.Log.Error(error);
        }
    }

    public static void TryInvoke<T>(this Action<T>? action, T param) => TryInvoke(() => action?.Invoke(param));
    public static void TryInvoke<T1, T2>(this Action<T1, T2>? action, T1 param1, T2 param2) => TryInvoke(() => action?.Invoke(param1, param2));

    public static void SetPlaceholderText(this TextField? inputField, string placeholderTextString)
    {
        if (inputField.Exists()) inputField.Hint = placeholderTextString;
    }

    /// <summary>The end of a number as a place in an order: "st" for 21, "th" for 12.</summary>
    public static string ToOrdinalWords(this int number) => (number % 100, number % 10) switch
    {
        (>= 11 and <= 13, _) => "th",
        (_, 1) => "st",
        (_, 2) => "nd",
        (_, 3) => "rd",
        _ => "th",
    };
}
