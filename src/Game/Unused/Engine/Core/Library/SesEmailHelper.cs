/*
 * Checks the form of an address in two steps: the domain is turned into ASCII, then the whole is
 * matched against a simple pattern.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace Orvane.Game.Engine.Core.Library;

public static partial class SesEmailHelper
{
    [GeneratedRegex("(@)(.+)$", RegexOptions.None, 200)]
    private static partial Regex Domain();

    [GeneratedRegex(@"^[^@\s]+@[^@\s]+\.[^@\s]+$", RegexOptions.IgnoreCase, 250)]
    private static partial Regex Address();

    /// <summary>True for somebody at a domain with a dot. The domain may be written in any script.</summary>
    public static bool IsValidEmail(string? email)
    {
        if (string.IsNullOrWhiteSpace(email)) return false;
        try
        {
            string ascii = Domain()
                .Replace(email, static match => match.Groups[1].Value + new IdnMapping().GetAscii(match.Groups[2].Value));
            return Address().IsMatch(ascii);
        }
        catch (Exception fault) when (fault is RegexMatchTimeoutException or ArgumentException)
        {
            // GetAscii throws an ArgumentException for an impossible domain; a match that takes
            // too long also counts as invalid.
            return false;
        }
    }
}
