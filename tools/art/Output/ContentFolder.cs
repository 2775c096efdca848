namespace Orvane.Art.Output;

/// <summary>
/// The folder in which a program finds the game's content: links to where it is made, so that a changed file counts at once. Where the
/// system allows none, as Windows mostly does, copies that the next build renews.
/// </summary>
public static class ContentFolder
{
    /// <summary>Which pages the links lead to; missing beside copies. The build reads it, to spare itself the next call.</summary>
    private const string Note = "links";

    public static void Fill(string content, string pages, string assets, Action<string> draw)
    {
        Draw(pages, draw);
        string note = Path.Combine(content, Note);
        Directory.CreateDirectory(content);
        File.Delete(note);
        // A clone may be moved or copied, and then has its own assets there.
        (string Name, string Source)[] folders = [("art", Path.GetFullPath(pages)), .. new[] { "templates", "designs", "texts", "fonts" }
            .Select(name => (name, Path.GetRelativePath(content, Path.Combine(assets, name))))];
        bool areLinks = true;
        foreach ((string name, string source) in folders) areLinks &= Link(content, name, source);
        if (areLinks) File.WriteAllText(note, pages);
    }

    /// <summary>Drawn beside its place and moved there when whole, by one builder while the others wait.</summary>
    private static void Draw(string pages, Action<string> draw)
    {
        if (Directory.Exists(pages)) return;
        using Mutex turn = new(false, "Global\\Orvane.Art");
        try
        {
            turn.WaitOne();
        }
        catch (AbandonedMutexException)
        {
            // Who had it was stopped halfway.
        }
        try
        {
            if (Directory.Exists(pages)) return;
            string unfinished = pages + ".new";
            if (Directory.Exists(unfinished)) Directory.Delete(unfinished, true);
            draw(unfinished);
            Directory.Move(unfinished, pages);
        }
        finally
        {
            turn.ReleaseMutex();
        }
    }

    /// <summary>False when it had to be copied.</summary>
    private static bool Link(string content, string name, string source)
    {
        string place = Path.Combine(content, name);
        RemoveLink(place);
        try
        {
            // Some systems say that there is a link now, although there is none.
            if (!Directory.Exists(place) && Directory.CreateSymbolicLink(place, source).Exists) return true;
        }
        catch (Exception refusal) when (refusal is IOException or UnauthorizedAccessException) { }
        RemoveLink(place);
        Copy(new DirectoryInfo(Path.Combine(content, source)), place);
        return false;
    }

    /// <summary>Also one that leads nowhere any more, which most systems don't take for a folder.</summary>
    private static void RemoveLink(string place)
    {
        if (new DirectoryInfo(place) is not { LinkTarget: not null } link) return;
        if (link.Exists) link.Delete();
        else File.Delete(place);
    }

    private static void Copy(DirectoryInfo source, string place)
    {
        Directory.CreateDirectory(place);
        FileSystemInfo[] entries = source.GetFileSystemInfos();
        foreach (FileSystemInfo old in new DirectoryInfo(place).GetFileSystemInfos().ExceptBy(entries.Select(e => e.Name), old => old.Name))
        {
            if (old is DirectoryInfo folder) folder.Delete(true);
            else old.Delete();
        }
        foreach (FileSystemInfo entry in entries)
        {
            string copy = Path.Combine(place, entry.Name);
            if (entry is DirectoryInfo folder) Copy(folder, copy);
            else if (File.GetLastWriteTimeUtc(copy) != entry.LastWriteTimeUtc) File.Copy(entry.FullName, copy, true);
        }
    }
}
