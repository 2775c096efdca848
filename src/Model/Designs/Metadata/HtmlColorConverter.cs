/*
 * Converts colors between JSON strings and RgbaColor, whose channels run from 0 to 1. Read hands
 * the text to Parse, which takes a name or hex digits, and Write gives red, green, blue and alpha
 * in hex.
 */
using System.Drawing;
using System.Globalization;
using System.Text.Json;
using System.Text.Json.Serialization;
using Orvane.Model.Shared;

namespace Orvane.Model.Designs.Metadata;

/// <summary>A color as pages write it: "#ffd75e" or "gold". What is none is transparent.</summary>
public sealed class HtmlColorConverter : JsonConverter<RgbaColor>
{
    /// <summary>
    /// A JSON null counts as empty text and gives the default color.
    /// </summary>
    public override RgbaColor Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options) =>
        Parse(reader.GetString() ?? "");

    /// <summary>
    /// Channels must lie within 0 and 1 to fill two digits each.
    /// </summary>
    public override void Write(Utf8JsonWriter writer, RgbaColor value, JsonSerializerOptions options) =>
        writer.WriteStringValue($"#{Byte(value.R):x2}{Byte(value.G):x2}{Byte(value.B):x2}{Byte(value.A):x2}");

    private static RgbaColor Parse(string text)
    {
        if (!text.StartsWith('#'))
        {
            Color named = Color.FromName(text);
            // System colors are refused because they depend on the machine's theme.
            return named is { IsKnownColor: true, IsSystemColor: false } ? From(named.R, named.G, named.B, named.A) : default;
        }
        string digits = text[1..];
        // Short forms double each digit: "#fd5" becomes ffdd55, and the next step adds ff for full
        // opacity.
        if (digits.Length is 3 or 4) digits = string.Concat(digits.Select(digit => new string(digit, 2)));
        if (digits.Length == 6) digits += "ff";
        return digits.Length == 8 && uint.TryParse(digits, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out uint value)
            ? unchecked(From((byte)(value >> 24), (byte)(value >> 16), (byte)(value >> 8), (byte)value))
            : default;
    }

    private static RgbaColor From(byte r, byte g, byte b, byte a) => new(r / 255f, g / 255f, b / 255f, a / 255f);

    /// <summary>
    /// Rounds, since a cast alone could turn a channel that came from 94 into 93.
    /// </summary>
    private static int Byte(float channel) => (int)MathF.Round(channel * 255);
}
