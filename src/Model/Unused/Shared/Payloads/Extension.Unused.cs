/*
 * Formats dates, checks JSON, cuts texts and reads numbers, without regard to the device's
 * culture.
 */
using System.Globalization;
using System.Text.Json;
using Orvane.Model.Shared.Json;

namespace Orvane.Model.Shared.Payloads;

public static partial class Extension
{
    /// <summary>"2021-05-06T07:08:09".</summary>
    public static string FormatStringInvariantCulture(this DateTime dateTime) => dateTime.ToString("s", CultureInfo.InvariantCulture);

    /// <summary>An object or a list that can be read as a <typeparamref name="T"/>.</summary>
    public static bool IsValidJson<T>(this string text)
    {
        string trimmed = text.Trim();
        // Turns away bare numbers and strings, which are JSON too and could otherwise pass.
        if (trimmed is not (['{', .., '}'] or ['[', .., ']'])) return false;
        try
        {
            // The result is dropped; that reading it didn't throw is the answer.
            JsonSerializer.Deserialize<T>(trimmed, GameJson.Options);
            return true;
        }
        catch (Exception error) when (error is JsonException or FormatException)
        {
            return false;
        }
    }

    /// <summary>
    /// Null stays null, as its comparison is false; "abcdef" cut to 4 gives "abcd".
    /// </summary>
    public static string? Truncate(this string? value, int maxLength) => value?.Length > maxLength ? value[..maxLength] : value;

    /// <summary>
    /// Null also for a number too large for an int.
    /// </summary>
    public static int? ToNullableInt(this string? s) => int.TryParse(s, CultureInfo.InvariantCulture, out int value) ? value : null;
}
