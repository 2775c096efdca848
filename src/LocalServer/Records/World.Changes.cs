using Orvane.Model.Records.Account;
using Orvane.Model.Records.Battle;
using Orvane.Model.Records.Missions;
using Orvane.Model.Records.Progress;
using Orvane.Model.Records.Server;
using Orvane.Model.Records.Social;
using Orvane.Model.Rules.Fleets;
using Orvane.Model.Rules.Requests;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>
/// Whatever an answer changes of what players own or may see has their next number. A running game that finds a gap asks for all
/// that it has missed.
/// </summary>
public sealed partial class World
{
    private readonly Dictionary<int, News> news = [];

    /// <summary>The longest of all records. The game looks at its lists of battles when one has changed, so it needs none here.</summary>
    private static readonly string battle = Kind.Of(typeof(OvBattle)).Name;

    private static readonly string fleet = Kind.Of(typeof(OvAlliance)).Name;

    private static readonly string message = Kind.Of(typeof(OvMessage)).Name;

    /// <summary>What most have voted for, and letters: no clock tells of them.</summary>
    private static readonly Kind[] unforeseen = [Kind.Of(typeof(Situation)), Kind.Of(typeof(OvMessage))];

    private readonly HashSet<int> informed = [];

    /// <summary>What goes on by the clock the game works out for itself.</summary>
    private bool isCatchingUp;

    /// <summary>What the last part of this answer has said of the asker's changes, while they waited.</summary>
    internal ChangeSpan? Begun { get; set; }

    /// <summary>Somebody else than its owner sees the record, too, and it has changed.</summary>
    public void Show(OvObject record, Player to) => Note(to.Id, Kind.Of(record), Kind.Of(record).IdOf(record));

    /// <summary>The player's next game begins with everything.</summary>
    internal void ForgetChanges(Player player) => Store.ForgetChangesOf(player.Id);

    /// <summary>The records as they are now, written for the game, and how far they go.</summary>
    internal (string Records, int Until) ChangesOf(Player player, int since, int page)
    {
        (List<(string Kind, long Id, string? Text)> records, int until) = Store.ChangesOf(player.Id, since, page);
        return (string.Concat(records.Select(record =>
            record.Kind == fleet && FleetAnswers.Of(this, player.Get<OvUser>()) is { } own && own.AllianceId == record.Id ? own.Serialize()
                : record.Text == null ? new GoneRecord { Kind = record.Kind, Id = (int)record.Id }.Serialize()
                : record.Kind == message && Find<OvMessage>(record.Id) is { MessageType: MessageType.Alliance } line
                    ? FleetNews.For(player, line).Serialize()
                : record.Kind == battle ? $"<{battle} />" : record.Text)), until);
    }

    /// <summary>For the reply: it brings what its own answer has changed.</summary>
    internal ChangeSpan ChangesFor(Player player)
    {
        informed.Add(player.Id);
        // Whatever it was may have brought the player nearer to a goal. That is noted whenever somebody asks how far they are.
        if (news.GetValueOrDefault(player.Id) is { Number: > 0 }) Goals.Of(Player(player.Id));
        int until = news.GetValueOrDefault(player.Id)?.Number ?? 0;
        int since = until - 1;
        if (until == 0) since = until = Store.LastChangeOf(player.Id);
        if (Begun is { } begun && begun.Until == since) since = begun.Since;
        return new(player.Id, since, until);
    }

    /// <summary>For a notice as this player hears it; null when nothing of theirs has changed.</summary>
    internal ChangeSpan? ChangesWith(OvMessage notice, int player)
    {
        if (news.GetValueOrDefault(player) is not { Number: > 0 and int until } changed) return null;
        return new(player, changed.IsOnly(notice) ? until - 1 : until, until);
    }

    /// <summary>Tells the games of all others whose records have changed, unless it was a line that they hear anyway.</summary>
    internal void TellOfChanges()
    {
        OvMessage[] told = [.. Pushed.Select(static notice => notice.Message)];
        foreach ((int id, News changed) in news)
            if (changed.Number > 0 && !informed.Contains(id) && !told.Any(changed.IsOnly))
                Player(id).Push(new() { MessageType = MessageType.System, ActivityType = ActivityType.ModelUpdate });
    }

    /// <summary>The fleet to which a record belongs, so that all its members see it; 0 for most.</summary>
    private static int FleetOf(OvObject record) => record switch
    {
        OvAlliance fleet => fleet.AllianceId,
        AllianceTask task => task.AllianceId,
        OvMessage { MessageType: MessageType.Alliance } line => line.AllianceId,
        _ => 0,
    };

    /// <summary>The members of its fleet. Applicants don't hear what is said inside.</summary>
    private int[] ViewersOf(OvObject record) => FleetOf(record) is not 0 and int fleet
        ? [.. People.Players(this).Where(user => record is OvMessage ? user.IsMemberOf(fleet) : user.AllianceId == fleet)
            .Select(static user => user.Id)] : [];

    private void Note(int player, Kind kind, long id, bool isLost = false)
    {
        if (!kind.IsKnownToGames || isCatchingUp && !unforeseen.Contains(kind) || player == Nobody) return;
        if (!news.TryGetValue(player, out News? changed))
            news[player] = changed = new(Store.List(Kind.Of(typeof(Session)).Name, player).Count > 0 ? Store.LastChangeOf(player) + 1 : 0);
        if (changed.Number == 0) return;
        changed.Records.Add((kind, id));
        Store.NoteChange(player, kind.Name, id, changed.Number, isLost);
    }

    /// <summary>What this answer has changed for a player, and the number of that; 0 when they don't play.</summary>
    private sealed record News(int Number)
    {
        public HashSet<(Kind Kind, long Id)> Records { get; } = [];

        /// <summary>The message itself brings all that has changed.</summary>
        public bool IsOnly(OvMessage message) => Records.Count == 1 && Records.Contains((Kind.Of(message), message.MessageId));
    }
}
