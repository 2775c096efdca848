/*
 * Translates between a color and its text in JSON, leaving the reading to RgbaColor.Parse.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Orvane.Model.Shared.Json;

/// <summary>Colors stand in metadata as "255,128,0".</summary>
internal sealed class ColorConverter : JsonConverter<RgbaColor>
{
    /// <summary>
    /// A null that gets this far is parsed as an empty text.
    /// </summary>
    public override RgbaColor Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options) =>
        RgbaColor.Parse(reader.GetString() ?? "");

    /// <summary>
    /// The channels are fractions of 1, so 1 is written as 255 and 0.2 as 51, rounded to whole
    /// numbers. R, G and B are the ones written.
    /// </summary>
    public override void Write(Utf8JsonWriter writer, RgbaColor value, JsonSerializerOptions options) =>
        writer.WriteStringValue(FormattableString.Invariant($"{value.R * 255:0},{value.G * 255:0},{value.B * 255:0}"));
}
