using System.Text.Json;
using System.Text.Json.Serialization;
using Orvane.Model.Shared.Json;

namespace Orvane.Game.Engine.Core.Library;

/// <summary>For a property that travels as a text which is JSON itself.</summary>
public sealed class StringTypeConverter<T> : JsonConverter<T>
{
    public override T? Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options) =>
        JsonSerializer.Deserialize<T>(reader.GetString() ?? "null", GameJson.Options);

    public override void Write(Utf8JsonWriter writer, T value, JsonSerializerOptions options) =>
        writer.WriteStringValue(JsonSerializer.Serialize(value, GameJson.Options));
}
