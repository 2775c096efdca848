/*
 * Replaces the first ordinal match in a text, and returns the text unchanged without one.
 */
namespace Orvane.Game.Engine.Shared.Extensions;

public static partial class StringExtensions
{
    public static string ReplaceFirst(this string text, string search, string replace) =>
        text.IndexOf(search, StringComparison.Ordinal) is >= 0 and int at ? text[..at] + replace + text[(at + search.Length)..] : text;
}
