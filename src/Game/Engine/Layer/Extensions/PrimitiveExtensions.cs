/*
 * Cuts strings to a length and turns text into Base64 and back through UTF-8. The end that
 * Truncate adds is not counted in maxLength, so the result can be longer than that.
 */
using System.Diagnostics.CodeAnalysis;
using System.Text;

namespace Orvane.Game.Engine.Layer.Extensions;

public static class PrimitiveExtensions
{
    /// <summary>What is too long is cut, and the end is added.</summary>
    [return: NotNullIfNotNull(nameof(value))]
    public static string? Truncate(this string? value, int maxLength, string appendedString = "") =>
        value == null || value.Length <= maxLength ? value : value[..maxLength] + appendedString;

    public static string Base64Encode(this string plainText) => Convert.ToBase64String(Encoding.UTF8.GetBytes(plainText));
    /// <summary>
    /// Throws a FormatException when the input is no valid Base64.
    /// </summary>
    public static string Base64Decode(this string base64EncodedData) => Encoding.UTF8.GetString(Convert.FromBase64String(base64EncodedData));
}
