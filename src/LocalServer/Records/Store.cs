using System.Globalization;
using Microsoft.Data.Sqlite;

namespace Orvane.LocalServer;

/// <summary>
/// The file that holds what players own, a row for each record. What was committed is on the disk. The file belongs to one
/// server, and within it to one answer at a time, so nobody sees half a change. Several answers may share a commit, since the disk
/// takes as long for one as for many.
/// </summary>
internal sealed class Store : IDisposable
{
    private static readonly TimeSpan longestLog = TimeSpan.FromSeconds(1);

    private readonly SqliteConnection connection;
    private readonly Dictionary<string, SqliteCommand> commands = [];
    private readonly ServerOptions options;
    private readonly string path;
    private readonly StoreCopies copies;
    private bool isOpen, isChanging, hasChanged;
    private DateTime written;

    public Store(ServerOptions options)
    {
        this.options = options;
        path = Path.Combine(options.Data, "server.db");
        copies = new(path);
        // The time-out is how long a server that is just closing may still hold the file.
        connection = new($"Data Source={path};Pooling=False;Default Timeout=1");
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

    /// <summary>What answers have changed is not on the disk yet.</summary>
    public bool HasNews => isOpen;

    public Gallery Gallery { get; } = new();

    private DateTime Now => options.Clock.GetUtcNow().UtcDateTime;

    public (long Id, int Owner, string Text)? Find(string kind, long id)
    {
        using SqliteDataReader rows = Command("select id, owner, text from records where kind = $kind and id = $id",
            ("$kind", kind), ("$id", id)).ExecuteReader();
        return rows.Read() ? Row(rows) : null;
    }

    /// <summary>In the order in which they came into being.</summary>
    public List<(long Id, int Owner, string Text)> List(string kind, int? owner = null)
    {
        SqliteCommand command = owner is { } one
            ? Command("select id, owner, text from records where owner = $owner and kind = $kind order by id", ("$owner", one), ("$kind", kind))
            : Command("select id, owner, text from records where kind = $kind order by id", ("$kind", kind));
        using SqliteDataReader rows = command.ExecuteReader();
        return ReadAll(rows);
    }

    /// <summary>Those with that value in the one field by which their kind is looked up.</summary>
    public List<(long Id, int Owner, string Text)> ListBy(string kind, object mark)
    {
        using SqliteDataReader rows = Command("select id, owner, text from records where kind = $kind and mark = $mark order by id", ("$kind", kind), ("$mark", mark)).ExecuteReader();
        return ReadAll(rows);
    }

    public void Write(string kind, long id, int owner, string text, object? mark) =>
        Change("insert or replace into records values ($kind, $id, $owner, $text, $mark)",
            ("$kind", kind), ("$id", id), ("$owner", owner), ("$text", text), ("$mark", mark ?? DBNull.Value));

    public void Delete(string kind, long id) => Change("delete from records where kind = $kind and id = $id", ("$kind", kind), ("$id", id));

    /// <summary>Gives back what is gone.</summary>
    public List<(string Kind, long Id)> DeleteOf(int owner)
    {
        List<(string, long)> gone = [];
        using (SqliteDataReader rows = Command("select kind, id from records where owner = $owner", ("$owner", owner)).ExecuteReader())
            while (rows.Read()) gone.Add((rows.GetString(0), rows.GetInt64(1)));
        Change("delete from records where owner = $owner", ("$owner", owner));
        return gone;
    }

    /// <summary>
    /// Nobody can read the record, so the last copy's takes its place, if there is one. What can't be read is kept, for whoever knows how
    /// to mend it.
    /// </summary>
    public void SetAside(UnreadableException found)
    {
        (Kind kind, long id) = (found.Kind, found.Id);
        Change("insert into broken select kind, id, owner, text from records where kind = $kind and id = $id", ("$kind", kind.Name), ("$id", id));
        Delete(kind.Name, id);
        (string text, OvObject? record) = copies.Find(kind.Name, id).Select(text => (text, kind.TryRead(text, out _))).FirstOrDefault(old => old.Item2 != null);
        if (record != null) Write(kind.Name, id, found.Owner, text, kind.MarkOf(record));
        options.OnWarning($"{kind.Name} {id} of player {found.Owner} can't be read and was set aside. {(record == null ? "There is no copy of it." : "A copy has taken its place.")} {found.Message}");
    }

    /// <summary>A number that no record ever had. Those up to 10,000 are left to the game's tables.</summary>
    public int NextId() => (int)(long)Change("update numbers set last = last + 1 returning last")!;

    /// <summary>What the answer has changed will be kept with the next commit.</summary>
    public void Keep()
    {
        if (isChanging) Run("release answer");
        isChanging = false;
    }

    /// <summary>What the answer has changed is as it was before. False when what answers before it have changed is lost, too.</summary>
    public bool Undo()
    {
        bool isLost = isOpen && SQLitePCL.raw.sqlite3_get_autocommit(connection.Handle) != 0;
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

    /// <summary>What happened to the file, in words for the player.</summary>
    public ServerException Explain(Exception error)
    {
        int? code = (error as SqliteException)?.SqliteErrorCode;
        if (code is SQLitePCL.raw.SQLITE_CORRUPT or SQLitePCL.raw.SQLITE_NOTADB) return new DamageException(path, copies, error);
        return new(code switch
        {
            SQLitePCL.raw.SQLITE_BUSY => $"Another Orvane already runs with the data in {options.Data}. Close it first.",
            SQLitePCL.raw.SQLITE_FULL => $"The disk is full, so nothing was changed. Free some space for {path} and try again.",
            _ => $"{path} can't be written, so nothing was changed. ({error.Message})",
        }, error);
    }

    /// <summary>Everything as it is now, in a new file.</summary>
    internal void CopyTo(string target)
    {
        Command("vacuum into $target", ("$target", target)).ExecuteNonQuery();
        Hide(target);
    }

    private void Open()
    {
        // An emptied file would become a new world in silence.
        if (copies.Exist && new FileInfo(path) is not { Exists: true, Length: > 0 }) throw new DamageException(path, copies, null);
        connection.Open();
        Hide(path);
        Run("pragma locking_mode = exclusive");
        Run("pragma journal_mode = wal");
        Run("pragma synchronous = full");
        bool isNew = Ask("select count(*) from sqlite_schema") is 0L;
        if (isNew ? copies.Exist : Ask("pragma quick_check") is not "ok") throw new DamageException(path, copies, null);
        Renew((int)(long)Ask("pragma user_version"), isNew);
        foreach (Kind kind in Kind.Marked) Mark(kind);
    }

    /// <summary>What was written before records of that kind were looked up by this field gets its mark now.</summary>
    private void Mark(Kind kind)
    {
        if (Command("select field from marks where kind = $kind", ("$kind", kind.Name)).ExecuteScalar() as string == kind.MarkField) return;
        foreach ((long id, int owner, string text) in List(kind.Name))
            if (kind.TryRead(text, out _) is { } record) Write(kind.Name, id, owner, text, kind.MarkOf(record));
        Change("insert or replace into marks values ($kind, $field)", ("$kind", kind.Name), ("$field", kind.MarkField!));
        Keep();
        End();
    }

    /// <summary>Takes the steps that a file of an older game still lacks, all or none.</summary>
    private void Renew(int version, bool isNew)
    {
        if (version > StoreSteps.All.Length) throw new ServerException($"{path} was written by a newer Orvane. Please play with that one.");
        if (version == StoreSteps.All.Length) return;
        if (!isNew)
        {
            string old = $"{path}.version-{version}";
            File.Delete(old);
            CopyTo(old);
        }
        Run("begin immediate");
        foreach (Action<Store> step in StoreSteps.All.Skip(version)) step(this);
        Run($"pragma user_version = {StoreSteps.All.Length}");
        Run("commit");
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

    /// <summary>The game goes on without one.</summary>
    private void KeepCopy() => Try("No copy of {0} could be made.", () => copies.Make(this, Now));

    private void Try(string fault, Action action)
    {
        try
        {
            action();
        }
        catch (Exception error) when (error is SqliteException or IOException or UnauthorizedAccessException)
        {
            options.OnWarning($"{string.Format(CultureInfo.InvariantCulture, fault, path)} {error.Message}");
        }
    }

    private object Ask(string sql) => Command(sql).ExecuteScalar()!;

    private object? Change(string sql, params ReadOnlySpan<(string Name, object Value)> values)
    {
        if (!isOpen) Run("begin immediate");
        isOpen = true;
        if (!isChanging) Run("savepoint answer");
        isChanging = true;
        return Command(sql, values).ExecuteScalar();
    }

    internal void Run(string sql) => Command(sql).ExecuteNonQuery();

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

    /// <summary>Other users of the computer have no business in it.</summary>
    private static void Hide(string file)
    {
        if (!OperatingSystem.IsWindows()) File.SetUnixFileMode(file, UnixFileMode.UserRead | UnixFileMode.UserWrite);
    }

    private static List<(long, int, string)> ReadAll(SqliteDataReader rows)
    {
        List<(long, int, string)> found = [];
        while (rows.Read()) found.Add(Row(rows));
        return found;
    }

    private static (long, int, string) Row(SqliteDataReader rows) => (rows.GetInt64(0), rows.GetInt32(1), rows.GetString(2));
}
