using System.Globalization;
using Microsoft.Data.Sqlite;

namespace Orvane.LocalServer;

/// <summary>The copies that a store keeps of itself: one of the last day of play, and the one before it.</summary>
internal sealed class StoreCopies(string path)
{
    private static readonly TimeSpan age = TimeSpan.FromDays(1);

    private readonly string last = path + ".copy", before = path + ".copy-before";

    /// <summary>When the newest was made; none before the first.</summary>
    private DateTime? Date => new FileInfo(last) is { Exists: true } file ? file.LastWriteTimeUtc : null;

    public bool Exist => File.Exists(last) || File.Exists(before);

    public bool AreDue(DateTime now) => !(now - Date < age);

    /// <summary>Makes a new one of the open store.</summary>
    public void Make(Store store, DateTime now)
    {
        string draft = path + ".copy-new";
        File.Delete(draft);
        store.CopyTo(draft);
        File.SetLastWriteTimeUtc(draft, now);
        if (File.Exists(last)) File.Move(last, before, true);
        File.Move(draft, last);
    }

    /// <summary>The newest that can be read, with its date.</summary>
    public (string Path, DateTime Date)? FindSound()
    {
        foreach (string copy in (string[])[last, before])
            if (IsSound(copy)) return (copy, File.GetLastWriteTimeUtc(copy));
        return null;
    }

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

    private static bool IsSound(string copy)
    {
        if (new FileInfo(copy) is not { Exists: true, Length: > 0 }) return false;
        using SqliteConnection connection = new($"Data Source={copy};Pooling=False;Mode=ReadOnly");
        try
        {
            connection.Open();
            using SqliteCommand check = connection.CreateCommand();
            check.CommandText = "pragma quick_check";
            return check.ExecuteScalar() is "ok";
        }
        catch (SqliteException)
        {
            return false;
        }
    }
}
