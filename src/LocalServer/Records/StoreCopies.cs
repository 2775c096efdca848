using System.Globalization;
using Microsoft.Data.Sqlite;

namespace Orvane.LocalServer;

/// <summary>
/// The copies that a store keeps of itself: one of the last day of play, and the one before it. After an update of the game there is one
/// with which the older game can go on, for a month.
/// </summary>
internal sealed class StoreCopies(string path)
{
    private static readonly TimeSpan age = TimeSpan.FromDays(1), longestWayBack = TimeSpan.FromDays(30);

    private readonly string last = path + ".copy", before = path + ".copy-before";
    private DateTime tried;

    /// <summary>What becomes a copy as soon as it is whole.</summary>
    public string Draft => path + ".copy-new";

    /// <summary>When the newest was made; null before the first.</summary>
    private DateTime? Date => new FileInfo(last) is { Exists: true } file ? file.LastWriteTimeUtc : null;

    /// <summary>How many bytes the next one takes, about.</summary>
    public long Size => new[] { path, last }.Max(static file => new FileInfo(file) is { Exists: true } found ? found.Length : 0);

    public string OfVersion(string version) => $"{path}.version-{version}";

    public bool Exist => File.Exists(last) || File.Exists(before);

    /// <summary>Where there is no space for one, not each change tries it again.</summary>
    public bool AreDue(DateTime now) => now - tried >= age && (Date is not { } made || now - made >= age);

    /// <summary>On a full disk it would keep the space that the store itself needs.</summary>
    public static void DeleteHalf(string copy)
    {
        foreach (string file in new[] { copy, copy + "-journal" })
            if (File.Exists(file)) File.Delete(file);
    }

    /// <summary>Makes a new one of the open store.</summary>
    public void Make(Store store, DateTime now)
    {
        tried = now;
        File.Delete(Draft);
        store.CopyTo(Draft);
        if (File.Exists(last)) File.Move(last, before, true);
        File.Move(Draft, last);
        foreach (string old in Directory.GetFiles(Path.GetDirectoryName(path)!, Path.GetFileName(OfVersion("*"))))
            if (now - File.GetLastWriteTimeUtc(old) > longestWayBack) File.Delete(old);
    }

    /// <summary>The newest that can be read, with its date.</summary>
    public (string Path, DateTime Date)? FindSound()
    {
        foreach (string copy in new[] { last, before })
            if (IsSound(copy)) return (copy, File.GetLastWriteTimeUtc(copy));
        return null;
    }

    /// <summary>The text of a record in each copy that has it, the newest first.</summary>
    public IEnumerable<string> Find(string kind, long id) =>
        new[] { last, before }
            .Select(copy => Query(copy, "select text from records where kind = $kind and id = $id", ("$kind", kind), ("$id", id)))
            .OfType<string>();

    /// <summary>Moves the store and what belongs to it to names that are free: somebody may still save something from it.</summary>
    public void SetAside(bool withCopies)
    {
        string[] files = [path, path + "-wal", path + "-shm", .. withCopies ? [last, before] : Array.Empty<string>()];
        int number = 1;
        while (files.Any(file => File.Exists(Aside(file)))) number++;
        foreach (string file in files)
            if (File.Exists(file)) File.Move(file, Aside(file));

        string Aside(string file) => string.Create(CultureInfo.InvariantCulture, $"{file}.broken-{number}");
    }

    private static bool IsSound(string copy) => Query(copy, "pragma quick_check") is "ok";

    /// <summary>Null when the copy can't be read.</summary>
    private static object? Query(string copy, string sql, params ReadOnlySpan<(string Name, object Value)> values)
    {
        if (new FileInfo(copy) is not { Exists: true, Length: > 0 }) return null;
        SqliteConnectionStringBuilder address = new() { DataSource = copy, Pooling = false, Mode = SqliteOpenMode.ReadOnly };
        using SqliteConnection connection = new(address.ToString());
        try
        {
            connection.Open();
            using SqliteCommand command = connection.CreateCommand();
            command.CommandText = sql;
            foreach ((string name, object value) in values) command.Parameters.AddWithValue(name, value);
            return command.ExecuteScalar();
        }
        catch (SqliteException)
        {
            return null;
        }
    }
}
