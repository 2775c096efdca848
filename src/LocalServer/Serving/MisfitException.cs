namespace Orvane.LocalServer;

/// <summary>
/// A request and its answer don't fit: a value is missing, or the checksum is made of others. As a rule an author has mistyped a name, so
/// the log tells.
/// </summary>
internal sealed class MisfitException(string message, string detail = "") : Exception(message)
{
    public string Detail { get; } = detail;
}
