using System.Text;

namespace Orvane.Game.Engine.Shared.Extensions;

public static partial class StringExtensions
{
    public static string ReplaceFirst(this string text, string search, string replace) =>
        text.IndexOf(search, StringComparison.Ordinal) is >= 0 and int at ? text[..at] + replace + text[(at + search.Length)..] : text;

    /// <summary>Cuts what is too long, and adds the ending.</summary>
    public static string Truncate(this string value, int maxLength, string appendedString = "") =>
        value.Length <= maxLength ? value : value[..maxLength] + appendedString;

    public static string Base64Decode(this string base64EncodedData) =>
        Encoding.UTF8.GetString(Convert.FromBase64String(base64EncodedData));

    /// <summary>The end of a number as a place in an order: "st" for 21, "th" for 12.</summary>
    public static string ToOrdinalWords(this int number) => (number % 100, number % 10) switch
    {
        (>= 11 and <= 13, _) => "th",
        (_, 1) => "st",
        (_, 2) => "nd",
        (_, 3) => "rd",
        _ => "th",
    };
}
