using System.Globalization;

namespace Orvane.Desktop;

/// <summary>Why the game cannot start, in words for the player.</summary>
/// <param name="reason">A whole sentence, with places for the values: in a window it is read in the player's language.</param>
internal class LaunchException(string reason, params object[] values)
    : Exception(values.Length == 0 ? reason : string.Format(CultureInfo.InvariantCulture, reason, values))
{
    public string Reason => reason;
    public IReadOnlyList<object> Values => values;
}
