namespace Orvane.Game.Engine.Shared.Extensions;

/// <summary>Copies of records, and lists of them as text.</summary>
public static class PersistanceExtension
{
    public static T? DeepClone<T>(this T? a) where T : OvObject, new() => a == null ? null : OvObject.Deserialize<T>(a.Serialize());

    /// <summary>Puts the records into an element that is named after them: "Points" around each "Point".</summary>
    public static string Serialize<T>(this IEnumerable<T> items) where T : OvObject
    {
        string name = typeof(T).Name;
        string plural = name.EndsWith('y') ? name[..^1] + "ies"
            : name.EndsWith("ch", StringComparison.Ordinal) || name.EndsWith('s') ? name + "es" : name + "s";
        return $"<{plural}>{string.Concat(items.Select(static item => item.Serialize()))}</{plural}>";
    }
}
