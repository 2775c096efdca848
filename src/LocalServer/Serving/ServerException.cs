using System.Globalization;

namespace Orvane.LocalServer;

/// <summary>Why the server can't start or keep what it was told, in words for the player.</summary>
/// <param name="reason">With places for the values: the player reads it in their language.</param>
public class ServerException(string reason, Exception? inner = null, params object[] values)
    : Exception(values.Length == 0 ? reason : string.Format(CultureInfo.InvariantCulture, reason, values), inner)
{
    public string Reason => reason;
    public IReadOnlyList<object> Values => values;
}
