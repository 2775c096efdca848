/*
 * Turns an object into a JSON tree, walks it down to the plain values and stores each under its
 * path, from which the form is made.
 */
using System.Globalization;
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;

namespace Orvane.Game.Engine.Core.Library;

/// <summary>Flattens a record into the fields of a form: "crew[0].name".</summary>
public static class UrlEncodeExtension
{
    /// <summary>
    /// A copy, so that the date converter doesn't reach others who use Jsonable.Options.
    /// </summary>
    private static readonly JsonSerializerOptions options = new(Jsonable.Options) { Converters = { new WholeDate() } };

    private static void Add(JsonNode? node, Dictionary<string, string> fields)
    {
        if (node is JsonObject record) foreach ((string _, JsonNode? member) in record) Add(member, fields);
        else if (node is JsonArray list) foreach (JsonNode? item in list) Add(item, fields);
        else if (node != null) fields.Add(node.GetPath().TrimStart('$').TrimStart('.'), node.ToString());
    }

    /// <summary>Dates always have the same length, with all digits of the second.</summary>
    private sealed class WholeDate : JsonConverter<DateTime>
    {
        public override DateTime Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options) => reader.GetDateTime();

        /// <summary>
        /// The default converter drops trailing zeros of the fraction; "o" keeps seven digits.
        /// </summary>
        public override void Write(Utf8JsonWriter writer, DateTime value, JsonSerializerOptions options) =>
            writer.WriteStringValue(value.ToString("o", CultureInfo.InvariantCulture));
    }

    public static FormUrlEncodedContent ToFormData(this object? obj) => new(ToKeyValue(obj) ?? []);

    public static Dictionary<string, string>? ToKeyValue(this object? obj)
    {
        if (obj == null) return null;
        Dictionary<string, string> fields = [];
        // A JsonNode is walked as it is, so one inside a larger tree gets paths from that tree's
        // root.
        Add(obj as JsonNode ?? JsonSerializer.SerializeToNode(obj, obj.GetType(), options), fields);
        return fields;
    }
}
