namespace Orvane.LocalServer;

/// <summary>
/// Marks the static method that answers a path.
/// <code>
/// [Serves("/RoomService/Rename2", Checksum = "roomId name clientDateTime accessToken key")]
/// private static Reply Rename(Player player, int roomId, string name, bool isFree = false)
/// {
///     OvRoom room = player.Get&lt;OvRoom&gt;(roomId);                   // theirs, or a refusal
///     if (name == "") throw new Refusal("A room needs a name.");     // read as it stands; nothing is kept
///     player.Pay(new(CurrencyType.Gas, 100));                       // theirs, or a refusal
///     ...
///     return new Reply(player.Save(room));                          // on the disk before the player hears of it
/// }
/// </code>
/// <para><b>Parameters</b> are the request's values by name. Those with a default or a question mark may be missing. Whoever asks may
/// have changed their game, so the type says what can come in:</para>
/// <code>
/// DateTime startDate          // when the game did it: within the last minute, else now
/// DateTimeOffset before       // any other date, as it was sent
/// int[] itemIds               // "3,5,8"
/// Goods goods                 // "57x3|58x1" or "gas:100": each once, none below 1
/// string text                 // up to 1,000 letters; [MaxLength(140)] allows fewer or more, also in a contract
/// SendMessageRequestApi wish  // a class of JSON contracts takes the whole body
/// </code>
/// <para>Numbers are numbers, finite and otherwise whatever was typed: <b>check the range of those that you reckon with.</b> Sums that
/// overflow are refused, and so is a record with a negative amount when it is saved.</para>
/// <para><b>Who and whose.</b> <see cref="Player"/> is the one whose token came along, <see cref="World"/> everything on this server.
/// An id in a request may be anybody's: <c>player.Get</c> finds only what is the player's own, <c>world.Get</c> finds all. With others
/// it is the same: <c>world.Player(id)</c> pays, receives and meets by their own ship and research, and so do their ship, rooms
/// and crew:</para>
/// <code>
/// Player defender = player.World.Player(defenderId);
/// if (player.Ship.ItemCapacity &gt; defender.Ship.ItemCapacity) ...   // each under its own owner's rules
/// defender.Pay(loot); player.Receive(loot, Rest.Lost);             // amounts
/// player.World.Give(crewMember, defender);                         // the very record changes hands
/// </code>
/// <para><b>Running games hear of it.</b> Whatever an answer saves of other players, their games fetch at once. What somebody sees
/// without owning it is shown to them: <c>world.Show(battle, defender)</c>. The game of the one who asks gets all that its own
/// request has changed with the reply, whatever else that tells.</para>
/// <para><b>One answer at a time</b> sees the world, so it has to be quick. What takes more than some milliseconds, such as judging a
/// battle, is left to a worker; then a second, short turn books the result, on the world as it is then:</para>
/// <code>
/// Fight fight = new(player.Ship, defender.Ship, commands);         // all that the work needs: it can't ask the store
/// return player.Later(() =&gt; fight.Judge(), (player, outcome) =&gt; new Reply(player.Receive(outcome.Loot, Rest.Lost)));
/// </code>
/// <para><b>Replies</b> carry what you put into them, for whoever has asked. They need no record only because it has changed.
/// An answer that returns something else than a <see cref="Reply"/> speaks JSON.</para>
/// </summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public sealed class ServesAttribute(string path) : Attribute
{
    public string Path { get; } = path;

    /// <summary>The reply's root element, where it isn't the path's last word without its version.</summary>
    public string? Root { get; init; }

    /// <summary>Anybody gets an answer. Without this, a request needs a token.</summary>
    public bool Anonymous { get; init; }

    /// <summary>
    /// Asked from the regional league, this is about the ship that the player has there: <c>player.Ship</c> and all that is aboard. There
    /// nothing costs anything.
    /// </summary>
    public bool League { get; init; }

    /// <summary>
    /// The value with the id of something aboard. In the league, too, clients ask
    /// for this as at home, and that id tells which of the player's ships is meant.
    /// </summary>
    public string? Aboard { get; init; }

    /// <summary>
    /// The values that the request's text checksum is made of, in order: "clientDateTime roomId accessToken key", where
    /// "key" is the shared one. A request without it is refused. None given: clients may send the usual integer checksum of token and time.
    /// </summary>
    public string? Checksum { get; init; }

    /// <summary>The answer itself checks the checksum, which is made of more than the request's values.</summary>
    public bool ChecksItself { get; init; }

    /// <summary>Which of alike things this path is about, for a method with <see cref="ServesEachAttribute"/>.</summary>
    internal object? Subject { get; init; }
}
