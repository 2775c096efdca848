using System.Globalization;
using Microsoft.Data.Sqlite;

namespace Orvane.LocalServer;

/// <summary>The file itself: how it is opened, renewed and copied, and what can be wrong with it.</summary>
internal sealed partial class Store
{
    private const int FullOnUnix = 28, FullOnWindows = 112, HeldOnWindows = 32;

    /// <summary>What happened to the file, in words for the player.</summary>
    public ServerException Explain(Exception error)
    {
        bool isFull = error is IOException && (error.HResult & 0xffff) is FullOnUnix or FullOnWindows;
        int? code = isFull ? SQLitePCL.raw.SQLITE_FULL : (error as SqliteException)?.SqliteErrorCode;
        if (code is SQLitePCL.raw.SQLITE_CORRUPT or SQLitePCL.raw.SQLITE_NOTADB) return Damage(error);
        if (code is SQLitePCL.raw.SQLITE_CANTOPEN or SQLitePCL.raw.SQLITE_READONLY && IsHeld()) code = SQLitePCL.raw.SQLITE_BUSY;
        return code switch
        {
            SQLitePCL.raw.SQLITE_BUSY => new(
                "Another program uses the data in {0}, or its drive allows no locks. Close that program first.", error, options.Data),
            // A little more than the game wants at its start, and enough for a copy and for an update, which writes everything anew.
            SQLitePCL.raw.SQLITE_FULL => new("The disk is full, so nothing was changed. Free {1} MB for {0} and try again.", error, path,
                110 + 2 * copies.Size / 1_000_000),
            _ => new("{0} can't be written, so nothing was changed. ({1})", error, path, error.Message),
        };
    }

    /// <summary>
    /// On Windows another program can keep the file to itself. The database waits a moment, and then only knows that it can't open the file
    /// or write there. Whoever may write there is told of that program, even if it has just let go.
    /// </summary>
    private bool IsHeld()
    {
        // Elsewhere this look at the file would cost the database its locks.
        if (!OperatingSystem.IsWindows()) return false;
        try
        {
            File.OpenHandle(path, FileMode.Open, FileAccess.ReadWrite, FileShare.ReadWrite).Dispose();
            return true;
        }
        catch (Exception refusal) when (refusal is IOException or UnauthorizedAccessException)
        {
            return (refusal.HResult & 0xffff) == HeldOnWindows;
        }
    }

    private DamageException Damage(Exception? error = null) => new(path, copies, Explain, error);

    /// <summary>Everything as it is now, in a new file.</summary>
    internal void CopyTo(string target)
    {
        try
        {
            Command("vacuum into $target", ("$target", target)).ExecuteNonQuery();
        }
        catch (SqliteException)
        {
            StoreCopies.DeleteHalf(target);
            throw;
        }
        Hide(target);
        Try("The copy of {0} has the disk's date.", () => File.SetLastWriteTimeUtc(target, Now));
    }

    private void Open()
    {
        // An emptied file would become a new world in silence.
        if (copies.Exist && new FileInfo(path) is not { Exists: true, Length: > 0 }) throw Damage();
        connection.Open();
        // What may only be read opens, too.
        if (SQLitePCL.raw.sqlite3_db_readonly(connection.Handle, "main") != 0)
            throw new SqliteException("It may only be read.", SQLitePCL.raw.SQLITE_READONLY);
        Hide(path);
        Run("pragma locking_mode = exclusive");
        Run($"pragma synchronous = {(options.WaitsForDisk ? "full" : "off")}");
        Run("pragma journal_mode = wal");
        // What an answer may still undo needs no file.
        Run("pragma temp_store = memory");
        bool isNew = QueryValue("select count(*) from sqlite_schema") is 0L;
        if (isNew ? copies.Exist : QueryValue("pragma quick_check") is not "ok") throw Damage();
        // A game that was killed while it made one has left it.
        Try("Half a copy of {0} is still there.", () => StoreCopies.DeleteHalf(copies.Draft));
        Renew((int)(long)QueryValue("pragma user_version"), isNew);
        lastId = (int)(long)QueryValue("select last from numbers");
        foreach (Kind kind in Kind.Marked) UpdateMarks(kind);
    }

    /// <summary>What was written before records of that kind were looked up by this field gets its mark now.</summary>
    private void UpdateMarks(Kind kind)
    {
        if (Command("select field from marks where kind = $kind", ("$kind", kind.Name)).ExecuteScalar() as string == kind.MarkField) return;
        foreach (Row row in List(kind.Name))
            if (kind.TryRead(row.Text, out _) is { } record) Write(kind.Name, row.Id, row.Owner, row.Text, kind.MarkOf(record));
        Change("insert or replace into marks values ($kind, $field)", ("$kind", kind.Name), ("$field", kind.MarkField!));
        Keep();
        End();
    }

    /// <summary>Takes the steps that a file of an older game still lacks, all or none.</summary>
    private void Renew(int version, bool isNew)
    {
        if (version > StoreSteps.All.Length)
            throw new ServerException("{0} was written by a newer Orvane. Please play with that one.", null, path);
        if (version == StoreSteps.All.Length) return;
        if (!isNew)
        {
            string old = copies.OfVersion($"{version}");
            File.Delete(old);
            CopyTo(old);
        }
        Run("begin immediate");
        foreach (Action<Store> step in StoreSteps.All.Skip(version)) step(this);
        Run($"pragma user_version = {StoreSteps.All.Length}");
        Run("commit");
        // A file doesn't get smaller by itself.
        if (!isNew) Try("{0} could not be shortened.", () => Run("vacuum"));
    }

    /// <summary>Makes a copy. The game goes on without one when that fails.</summary>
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

    /// <summary>Keeps other users of the computer from reading the file, where the disk knows rights.</summary>
    private void Hide(string file) => Try("Others may read {0}.", () =>
    {
        if (!OperatingSystem.IsWindows()) File.SetUnixFileMode(file, UnixFileMode.UserRead | UnixFileMode.UserWrite);
    });
}
