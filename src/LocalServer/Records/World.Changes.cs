using Orvane.Model.Records.Account;
using Orvane.Model.Records.Progress;
using Orvane.Model.Records.Social;
using Orvane.Model.Rules.Requests;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>
/// Whatever an answer changes of what players own or may see has their next number. A running game that finds a gap asks for all
/// that it has missed.
/// </summary>
public sealed partial class World
{
    /// <summary>Whose records this answer has changed, with the number of that; 0 for those who don't play.</summary>
    private readonly Dictionary<int, int> numbers = [];

    private readonly HashSet<int> informed = [], surprised = [];

    /// <summary>What goes on by the clock the game works out for itself.</summary>
    private bool isCatchingUp;

    /// <summary>What the last part of this answer has said of the asker's changes, while they waited.</summary>
    internal ChangeSpan? Begun { get; set; }

    /// <summary>Somebody else than its owner sees the record, too, and it has changed.</summary>
    public void Show(OvObject record, Player to) => Note(to.Id, Kind.Of(record), Kind.Of(record).IdOf(record));

    /// <summary>The asker's game can't know from the reply what this answer has changed, so it is to ask.</summary>
    internal void Surprise(Player player) => surprised.Add(player.Id);

    /// <summary>The player's next game begins with everything.</summary>
    internal void ForgetChanges(Player player) => Store.ForgetChangesOf(player.Id);

    internal (List<(string Kind, long Id, string? Text)> Records, int Until) ChangesOf(Player player, int since) =>
        Store.ChangesOf(player.Id, since);

    /// <summary>For the reply: it brings what its own answer has changed.</summary>
    internal ChangeSpan ChangesFor(Player player)
    {
        informed.Add(player.Id);
        int until = numbers.GetValueOrDefault(player.Id);
        int since = until - 1;
        if (until == 0) since = until = Store.LastChangeOf(player.Id);
        if (surprised.Contains(player.Id)) since = until;
        else if (Begun is { } begun && begun.Until == since) since = begun.Since;
        return new(since, until);
    }

    /// <summary>Tells the games of all others whose records have changed.</summary>
    internal void TellOfChanges()
    {
        foreach ((int id, int number) in numbers)
            if (number > 0 && !informed.Contains(id)) Player(id).Push(new()
            {
                MessageType = MessageType.System,
                ActivityType = ActivityType.ModelUpdate,
                Argument = $"{new ChangeSpan(number, number)}",
            });
    }

    /// <summary>The fleet to which a record belongs, so that all its members see it; 0 for most.</summary>
    private static int FleetOf(OvObject record) => record switch
    {
        OvAlliance fleet => fleet.AllianceId,
        AllianceTask task => task.AllianceId,
        _ => 0,
    };

    private IEnumerable<int> PlayingMembers(int fleet) =>
        [.. All<Session>().Select(session => OwnerOf(session).Id).Distinct().Where(id => Find<OvUser>(id)?.AllianceId == fleet)];

    private void Note(int player, Kind kind, long id, bool isLost = false)
    {
        if (!kind.IsKnownToGames || isCatchingUp || player == Nobody) return;
        if (!numbers.TryGetValue(player, out int number))
            numbers[player] = number = Store.List(Kind.Of(typeof(Session)).Name, player).Count > 0 ? Store.LastChangeOf(player) + 1 : 0;
        if (number > 0) Store.NoteChange(player, kind.Name, id, number, isLost);
    }
}
