using Microsoft.Data.Sqlite;

namespace Orvane.LocalServer;

/// <summary>
/// The file that holds what players own, a row for each record. What was committed is on the disk. The file belongs to one
/// server, and within it to one answer at a time, so nobody sees half a change.
/// </summary>
internal sealed class Store : IDisposable
{
    private readonly SqliteConnection connection;
    private readonly Dictionary<string, SqliteCommand> commands = [];
    private readonly string path;
    private bool isChanging;

    public Store(string folder)
    {
        path = Path.Combine(folder, "server.db");
        // The time-out is how long a server that is just closing may still hold the file.
        connection = new($"Data Source={path};Pooling=False;Default Timeout=1");
        try
        {
            Directory.CreateDirectory(folder);
            connection.Open();
            if (!OperatingSystem.IsWindows()) File.SetUnixFileMode(path, UnixFileMode.UserRead | UnixFileMode.UserWrite);
            Run("pragma locking_mode = exclusive");
            Run("pragma journal_mode = wal");
            Run("pragma synchronous = full");
            Run("""
                create table if not exists records (kind text, id integer, owner integer, text text, primary key (kind, id));
                create index if not exists belongings on records (owner, kind);
                create table if not exists numbers (last integer);
                insert into numbers select 10000 where not exists (select * from numbers);
                """);
        }
        catch (Exception error) when (error is SqliteException or IOException or UnauthorizedAccessException)
        {
            connection.Dispose();
            throw Explain(error);
        }
    }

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
        List<(long, int, string)> found = [];
        while (rows.Read()) found.Add(Row(rows));
        return found;
    }

    public void Write(string kind, long id, int owner, string text) =>
        Change("insert or replace into records values ($kind, $id, $owner, $text)", ("$kind", kind), ("$id", id), ("$owner", owner), ("$text", text));

    public void Delete(string kind, long id) => Change("delete from records where kind = $kind and id = $id", ("$kind", kind), ("$id", id));

    public void DeleteOf(int owner) => Change("delete from records where owner = $owner", ("$owner", owner));

    /// <summary>A number that no record ever had. Those up to 10,000 are left to the game's tables.</summary>
    public int NextId() => (int)(long)Change("update numbers set last = last + 1 returning last")!;

    public void Commit()
    {
        if (!isChanging) return;
        Run("commit");
        isChanging = false;
    }

    public void Rollback()
    {
        // A full disk makes the database undo everything by itself.
        if (isChanging && SQLitePCL.raw.sqlite3_get_autocommit(connection.Handle) == 0) Run("rollback");
        isChanging = false;
    }

    public void Dispose()
    {
        foreach (SqliteCommand command in commands.Values) command.Dispose();
        connection.Dispose();
    }

    /// <summary>What happened to the file, in words for the player.</summary>
    public ServerException Explain(Exception error) => new((error as SqliteException)?.SqliteErrorCode switch
    {
        SQLitePCL.raw.SQLITE_BUSY => $"Another Orvane already runs with the data in {Path.GetDirectoryName(path)}. Close it first.",
        SQLitePCL.raw.SQLITE_FULL => $"The disk is full, so nothing was changed. Free some space for {path} and try again.",
        SQLitePCL.raw.SQLITE_CORRUPT or SQLitePCL.raw.SQLITE_NOTADB => $"{path} is damaged. Move it away to start anew, or put a copy in its place.",
        _ => $"{path} can't be written, so nothing was changed. ({error.Message})",
    }, error);

    private object? Change(string sql, params ReadOnlySpan<(string Name, object Value)> values)
    {
        if (!isChanging) Run("begin immediate");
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

    private static (long, int, string) Row(SqliteDataReader rows) => (rows.GetInt64(0), rows.GetInt32(1), rows.GetString(2));
}
