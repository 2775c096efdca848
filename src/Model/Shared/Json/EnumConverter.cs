/*
 * Supplies GameJson with a converter for each enumeration that has none of its own. The serializer
 * asks CanConvert first, then has CreateConverter build a Numbered for that very type, which does
 * the reading and writing.
 */
using System.Globalization;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Orvane.Model.Shared.Json;

/// <summary>Enumerations are written as numbers and read as numbers or names, unless their type names a converter of its own.</summary>
internal sealed class EnumConverter : JsonConverterFactory
{
    /// <summary>
    /// Converters in the options win over an attribute on the type, so without the second test this
    /// one would displace EnumNameConverter on types such as ActivityType.
    /// </summary>
    public override bool CanConvert(Type typeToConvert) =>
        typeToConvert.IsEnum && !typeToConvert.IsDefined(typeof(JsonConverterAttribute), false);

    /// <summary>
    /// The enumeration is known only at run time, so the generic converter is closed over it by
    /// reflection.
    /// </summary>
    public override JsonConverter CreateConverter(Type typeToConvert, JsonSerializerOptions options) =>
        (JsonConverter)Activator.CreateInstance(typeof(Numbered<>).MakeGenericType(typeToConvert))!;

    private sealed class Numbered<T> : JsonConverter<T> where T : struct, Enum
    {
        public override T Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options)
        {
            // The number isn't checked against the members; an undefined value or a combination of
            // flags is kept as it is.
            if (reader.TokenType == JsonTokenType.Number) return (T)Enum.ToObject(typeof(T), reader.GetInt64());
            // Numbers in quotes pass as well, as TryParse reads "3" like 3. Null or an unknown
            // name is a JsonException.
            return Enum.TryParse<T>(reader.GetString(), ignoreCase: true, out T value) ? value : throw new JsonException();
        }

        public override void Write(Utf8JsonWriter writer, T value, JsonSerializerOptions options) =>
            writer.WriteNumberValue(Convert.ToInt64(value, CultureInfo.InvariantCulture));
    }
}
