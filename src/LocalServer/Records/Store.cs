using Microsoft.Data.Sqlite;

namespace Orvane.LocalServer;

/// <summary>
/// The file that holds what players own, a row for each record. What was committed is on the disk. The file belongs to one
/// server, and within it to one answer at a time, so nobody sees half a change. Several answers may share a commit, since the disk
/// takes as long for one as for many.
/// </summary>
internal sealed partial class Store : IDisposable
{
    private static readonly TimeSpan longestLog = TimeSpan.FromSeconds(1);

    private readonly SqliteConnection connection;
    private readonly Dictionary<string, SqliteCommand> commands = [];
    private readonly ServerOptions options;
    private readonly string path;
    private readonly StoreCopies copies;
    private bool isOpen, isChanging, hasChanged, mustWipe;
    private int lastId;
    private DateTime written;

    public Store(ServerOptions options)
    {
        this.options = options;
        path = Path.Combine(options.Data, "server.db");
        copies = new(path);
        // The time-out is how long a server that is just closing may still hold the file.
        connection = new(new SqliteConnectionStringBuilder { DataSource = path, Pooling = false, DefaultTimeout = 1 }.ToString());
        try
        {
            Directory.CreateDirectory(options.Data);
            Open();
        }
        catch (Exception error)
        {
            connection.Dispose();
            if (error is SqliteException or IOException or UnauthorizedAccessException) throw Explain(error);
            throw;
        }
    }

    /// <summary>The store holds changes that are not on the disk yet.</summary>
    public bool HasNews => isOpen;

    public Gallery Gallery { get; } = new();

    private DateTime Now => options.Clock.GetUtcNow().UtcDateTime;

    public Row? Find(string kind, long id) => rows.GetValueOrDefault((kind, id)) ?? Read(kind, "id = $value", id).FirstOrDefault();

    /// <summary>The records in the order in which they came into being.</summary>
    public IReadOnlyList<Row> List(string kind, int? owner = null) =>
        owner is { } one ? Read(kind, "owner = $value", one) : Read(kind, "$value", true);

    /// <summary>The records with that value in the one field by which their kind is looked up.</summary>
    public IReadOnlyList<Row> ListBy(string kind, object mark) => Read(kind, "mark = $value", mark);

    public void Write(string kind, long id, int owner, string text, object? mark)
    {
        // Whoever looks for a record finds it where it was, unless its owner or its mark has changed.
        if (mark == null && rows.TryGetValue((kind, id), out Row? known) && known.Owner == owner)
        {
            if (known.Text == text) return;
            Change("update records set text = $text where kind = $kind and id = $id", ("$text", text), ("$kind", kind), ("$id", id));
            known.Text = text;
            return;
        }
        Change("insert or replace into records values ($kind, $id, $owner, $text, $mark)",
            ("$kind", kind), ("$id", id), ("$owner", owner), ("$text", text), ("$mark", mark ?? DBNull.Value));
        found.Remove(kind);
        rows[(kind, id)] = new(id, owner, text);
    }

    public void Delete(string kind, long id)
    {
        Forget(kind, id);
        Change("delete from records where kind = $kind and id = $id", ("$kind", kind), ("$id", id));
    }

    /// <summary>Gives back what is gone.</summary>
    public List<(string Kind, long Id)> DeleteOf(int owner)
    {
        List<(string, long)> gone = [];
        using (SqliteDataReader rows = Command("select kind, id from records where owner = $owner", ("$owner", owner)).ExecuteReader())
            while (rows.Read()) gone.Add((rows.GetString(0), rows.GetInt64(1)));
        Forget();
        Change("delete from records where owner = $owner", ("$owner", owner));
        Change("delete from changes where player = $owner", ("$owner", owner));
        Change("delete from answers where player = $owner", ("$owner", owner));
        Change("delete from broken where owner = $owner", ("$owner", owner));
        return gone;
    }

    /// <summary>From the next commit on, the file holds nothing more of what was deleted.</summary>
    public void Wipe() => mustWipe = true;

    /// <summary>
    /// Nobody can read the record, so the last copy's takes its place, if there is one. What can't be read is kept, for whoever knows how
    /// to mend it.
    /// </summary>
    public void SetAside(UnreadableException found)
    {
        Kind kind = found.Kind;
        long id = found.Id;
        Change("insert into broken select kind, id, owner, text from records where kind = $kind and id = $id",
            ("$kind", kind.Name), ("$id", id));
        Delete(kind.Name, id);
        (string text, OvObject? record) = copies.Find(kind.Name, id).Select(text => (text, kind.TryRead(text, out _)))
            .FirstOrDefault(old => old.Item2 != null);
        if (record != null) Write(kind.Name, id, found.Owner, text, kind.MarkOf(record));
        options.OnWarning($"{kind.Name} {id} of player {found.Owner} can't be read and was set aside. "
            + $"{(record == null ? "There is no copy of it." : "A copy has taken its place.")} {found.Message}");
    }

    /// <summary>A number that no record ever had. Those up to 10,000 are left to the game's tables.</summary>
    public int NextId() => ++lastId;

    /// <summary>Keeps what the answer has changed until the next commit.</summary>
    public void Keep()
    {
        if (!isChanging) return;
        Change("update numbers set last = $last", ("$last", lastId));
        Run("release answer");
        isChanging = false;
    }

    /// <summary>What the answer has changed is as it was before. False when what answers before it have changed is lost, too.</summary>
    public bool Undo()
    {
        bool isLost = isOpen && SQLitePCL.raw.sqlite3_get_autocommit(connection.Handle) != 0;
        if (isChanging) Forget();
        if (isChanging && !isLost) Run("rollback to answer; release answer");
        // A full disk makes the database undo everything by itself.
        if (isLost) isOpen = false;
        isChanging = false;
        return !isLost;
    }

    public void Commit()
    {
        if (!isOpen) return;
        End();
        hasChanged = true;
        if (mustWipe)
        {
            mustWipe = false;
            // The log would keep what was written last, and on a full disk all the space that the first step has tried to use.
            foreach (string step in (string[])["vacuum", "pragma wal_checkpoint(truncate)"])
                Try("What was deleted can still be read in {0}.", () => Run(step));
        }
        // Should the log of changes be damaged, no more than this is lost.
        if (Now - written > longestLog) Try("The log of {0} could not be shortened.", () =>
        {
            written = Now;
            Run("pragma wal_checkpoint");
        });
        if (copies.AreDue(Now)) KeepCopy();
    }

    public void Dispose()
    {
        if (hasChanged) KeepCopy();
        foreach (SqliteCommand command in commands.Values) command.Dispose();
        connection.Dispose();
    }

    private void End()
    {
        isOpen = false;
        try
        {
            Run("commit");
        }
        catch (SqliteException)
        {
            if (SQLitePCL.raw.sqlite3_get_autocommit(connection.Handle) == 0) Run("rollback");
            throw;
        }
    }

    private object QueryValue(string sql) => Command(sql).ExecuteScalar()!;

    private object? Change(string sql, params ReadOnlySpan<(string Name, object Value)> values)
    {
        if (!isOpen) Run("begin immediate");
        isOpen = true;
        if (!isChanging) Run("savepoint answer");
        isChanging = true;
        return Command(sql, values).ExecuteScalar();
    }

    internal void Run(string sql) => Command(sql).ExecuteNonQuery();

    /// <summary>Texts can be changed with it from then on.</summary>
    internal void Define(string name, Func<string, string> function) => connection.CreateFunction(name, function);

    private SqliteCommand Command(string sql, params ReadOnlySpan<(string Name, object Value)> values)
    {
        if (!commands.TryGetValue(sql, out SqliteCommand? command))
        {
            command = connection.CreateCommand();
            command.CommandText = sql;
            foreach ((string name, object value) in values) command.Parameters.AddWithValue(name, value);
            return commands[sql] = command;
        }
        for (int i = 0; i < values.Length; i++) command.Parameters[i].Value = values[i].Value;
        return command;
    }
}
