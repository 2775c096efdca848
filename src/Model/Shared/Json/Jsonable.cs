using System.Text.Json;

namespace Orvane.Model.Shared.Json;

/// <summary>The base of what travels as JSON.</summary>
public abstract partial class Jsonable
{
    public virtual string ToJson() => JsonSerializer.Serialize(this, GetType(), GameJson.Options);

    /// <summary>A text that can't be read is a <see cref="JsonException"/>.</summary>
    public static T FromJson<T>(string text) =>
        JsonSerializer.Deserialize<T>(text, GameJson.Options) ?? throw new JsonException($"The text holds no {typeof(T).Name}.");
}
