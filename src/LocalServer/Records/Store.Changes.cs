using Microsoft.Data.Sqlite;

namespace Orvane.LocalServer;

/// <summary>An index of what has changed for whom, and when: of each record only the last change is known.</summary>
internal sealed partial class Store
{
    /// <summary>The number of the last answer that changed something for the player; 0 before the first.</summary>
    public int LastChangeOf(int player) =>
        (int)(long)Command("select ifnull(max(number), 0) from changes where player = $player", ("$player", player)).ExecuteScalar()!;

    /// <param name="isLost">The player has the record no longer, even if somebody else does.</param>
    public void NoteChange(int player, string kind, long id, int number, bool isLost) =>
        Change("""
            insert into changes values ($player, $kind, $id, $number, $lost)
            on conflict do update set number = excluded.number, lost = excluded.lost
            """, ("$player", player), ("$kind", kind), ("$id", id), ("$number", number), ("$lost", isLost));

    /// <summary>The records as they are now, in the order of their last changes, and how far these go. No text: it is gone.</summary>
    /// <param name="page">Whoever has missed more hears of it page by page.</param>
    public (List<(string Kind, long Id, string? Text)> Records, int Until) ChangesOf(int player, int since, int page)
    {
        // What one answer has changed stays together.
        int until = Command("select number from changes where player = $player and number > $since order by number limit 1 offset $page",
            ("$player", player), ("$since", since), ("$page", page)).ExecuteScalar() is long end ? (int)end : LastChangeOf(player);
        using SqliteDataReader rows = Command("""
            select changes.kind, changes.id, iif(lost, null, text) from changes
            left join records on records.kind = changes.kind and records.id = changes.id
            where player = $player and number > $since and number <= $until order by number
            """, ("$player", player), ("$since", since), ("$until", until)).ExecuteReader();
        List<(string, long, string?)> found = [];
        while (rows.Read()) found.Add((rows.GetString(0), rows.GetInt64(1), rows.IsDBNull(2) ? null : rows.GetString(2)));
        return (found, until);
    }

    /// <summary>Nobody is told of the record any more.</summary>
    public void ForgetChangesOf(string kind, long id) => Change("""
        delete from changes where kind = $kind and id = $id
            and number < (select max(number) from changes as own where own.player = changes.player)
        """, ("$kind", kind), ("$id", id));

    /// <summary>A game that starts has everything. Only the last number counts on.</summary>
    public void ForgetChangesOf(int player) =>
        Change("delete from changes where player = $player and number < (select max(number) from changes where player = $player)",
            ("$player", player));
}
