using Orvane.Model.Designs;

namespace Orvane.LocalServer;

/// <summary>
/// Marks the static method that answers a path.
/// <code>
/// [Serves("/RoomService/Rename2", Checksum = "roomId name clientDateTime accessToken key")]
/// private static Reply Rename(Player player, int roomId, string name, bool isFree = false)
/// {
///     OvRoom room = player.Get&lt;OvRoom&gt;(roomId);                   // theirs, or a refusal
///     if (name == "") throw new Refusal("A room needs a name.");     // read as it stands; nothing is kept
///     ...
///     return new Reply(player.Save(room));                          // on the disk before the player hears of it
/// }
/// </code>
/// Parameters are the request's values by name, those with a default or a question mark may be missing; a class of JSON
/// contracts takes the whole body. <see cref="Player"/> is the one whose token came along, <see cref="World"/> everything
/// on this server. An answer that returns something else than a <see cref="Reply"/> speaks JSON.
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

    /// <summary>The table that this path hands out.</summary>
    internal DesignTableEntry? Table { get; init; }
}
