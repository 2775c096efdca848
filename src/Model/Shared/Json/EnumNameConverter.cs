using System.Text.Json;
using System.Text.Json.Serialization;

namespace Orvane.Model.Shared.Json;

/// <summary>
/// For an enumeration that travels by name: as in records, a text that isn't exactly a member's name gives the member of value 0.
/// </summary>
public sealed class EnumNameConverter<T> : JsonConverter<T> where T : struct, Enum
{
    public override T Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options)
    {
        if (reader.TokenType == JsonTokenType.Number) return (T)Enum.ToObject(typeof(T), reader.GetInt64());
        string? name = reader.GetString();
        return Enum.GetNames<T>().Contains(name) ? Enum.Parse<T>(name!) : default;
    }

    public override void Write(Utf8JsonWriter writer, T value, JsonSerializerOptions options) => writer.WriteStringValue(value.ToString());
}
