/*
 * Reads a boolean from JSON also where it was sent as text or as a number, and writes it as a
 * plain true or false.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Orvane.Model.Shared.Json;

internal sealed class BooleanConverter : JsonConverter<bool>
{
    /// <summary>
    /// Text passes in any case, such as "TRUE", but "1" or "yes" in quotes is a JsonException. A
    /// bare number is false only at 0, so -1 and 0.5 are true.
    /// </summary>
    public override bool Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options) => reader.TokenType switch
    {
        JsonTokenType.String => bool.TryParse(reader.GetString(), out bool value) ? value : throw new JsonException(),
        JsonTokenType.Number => reader.GetDouble() != 0,
        _ => reader.GetBoolean(),
    };

    public override void Write(Utf8JsonWriter writer, bool value, JsonSerializerOptions options) => writer.WriteBooleanValue(value);
}
