namespace Orvane.LocalServer;

/// <summary>
/// Marks the static method that answers a path. Its parameters are the request's values by name; a <see cref="Player"/> is
/// the one whose token came along, a <see cref="World"/> everything on this server. Changes are kept when it returns, and
/// undone when it throws.
/// </summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public sealed class ServesAttribute(string path) : Attribute
{
    public string Path { get; } = path;

    /// <summary>The reply's root element, where it isn't the path's last word without its version.</summary>
    public string? Root { get; init; }

    /// <summary>Whoever asks gets an answer. All others need a token.</summary>
    public bool Anonymous { get; init; }

    /// <summary>
    /// The values that the request's text checksum is made of, in order: "clientDateTime roomId accessToken key", where
    /// "key" is the shared one. None given: the usual integer checksum of token and time.
    /// </summary>
    public string? Checksum { get; init; }
}
