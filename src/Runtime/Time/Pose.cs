using System.Numerics;

namespace Orvane.Runtime;

/// <summary>
/// Where an animation puts an object. Shifts are in shares of the object's own size, turns in degrees; the frame is that of
/// its image. Null leaves a value alone.
/// </summary>
public readonly record struct Pose(Vector2? Shift, float? Scale, float? Turn, float? Alpha, float? Frame)
{
    /// <summary>Reads texts such as "shift 0 -1 scale 0.8 alpha 0".</summary>
    public static Pose Parse(string text)
    {
        Pose pose = default;
        string[] words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        for (int i = 0; i < words.Length; i += 2)
        {
            if (i + 1 == words.Length) throw new FormatException($"'{words[i]}' needs a number");
            float value = Values.Number(words[i + 1]);
            pose = words[i] switch
            {
                "shift" => pose with { Shift = new(value, Values.Number(words[++i + 1])) },
                "scale" => pose with { Scale = value },
                "turn" => pose with { Turn = value },
                "alpha" => pose with { Alpha = value },
                "frame" => pose with { Frame = value },
                _ => throw new FormatException($"'{words[i]}' is not shift, scale, turn, alpha or frame"),
            };
        }
        return pose;
    }

    /// <summary>This pose, with the values it sets read from the object instead.</summary>
    public Pose Current(SceneObject item) => new(
        Shift == null ? null : item.Box.Shift / Vector2.Max(item.Box.Size, Vector2.One),
        Scale == null ? null : item.Box.Scale.X,
        Turn == null ? null : item.Box.Rotation,
        Alpha == null ? null : item.Alpha,
        Frame == null ? null : item.Get<Image>()?.Frame);

    /// <summary>Whether both set some value.</summary>
    public bool Meets(in Pose other) => (Shift != null && other.Shift != null) || (Scale != null && other.Scale != null)
        || (Turn != null && other.Turn != null) || (Alpha != null && other.Alpha != null)
        || (Frame != null && other.Frame != null);

    public static void Apply(SceneObject item, in Pose from, in Pose to, float t)
    {
        if (to.Shift is { } shift) item.Box.Shift = Vector2.Lerp(from.Shift ?? shift, shift, t) * item.Box.Size;
        if (to.Scale is { } scale) item.Box.Scale = new(float.Lerp(from.Scale ?? scale, scale, t));
        if (to.Turn is { } turn) item.Box.Rotation = float.Lerp(from.Turn ?? turn, turn, t);
        if (to.Alpha is { } alpha) item.Alpha = float.Lerp(from.Alpha ?? alpha, alpha, t);
        if (to.Frame is { } frame && item.Get<Image>() is { } image) image.Frame = (int)float.Lerp(from.Frame ?? frame, frame, t);
    }
}
