/*
 * Turns objects into JSON and back, with the same Options both ways.
 */
using System.Text.Json;

namespace Orvane.Game.Engine.Core.Library;

public abstract partial class Jsonable
{
    /// <summary>
    /// Malformed text throws a JsonException; only null or empty text is caught here.
    /// </summary>
    public static T? FromJson<T>(string? json) where T : class =>
        string.IsNullOrEmpty(json) ? null : JsonSerializer.Deserialize<T>(json, Options);

    public string ToJson() => ToMinJson(this);

    /// <summary>
    /// The run-time type is passed so that members of a derived class are written too.
    /// </summary>
    public static string ToMinJson(object obj) => JsonSerializer.Serialize(obj, obj.GetType(), Options);
}
