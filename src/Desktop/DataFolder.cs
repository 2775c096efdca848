namespace Orvane.Desktop;

/// <summary>Where the player's things are kept. One running game holds it at a time.</summary>
internal sealed class DataFolder : IDisposable
{
    private const int BusyOnLinux = 11, BusyOnMac = 35, BusyOnWindows = 32;
    private readonly FileStream hold;
    private readonly string link;

    private DataFolder(string path, FileStream hold)
    {
        Path = path;
        this.hold = hold;
        link = LinkIn(path);
    }

    public string Path { get; }

    public static string Usual => System.IO.Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "Orvane");

    /// <summary>
    /// Whoever joins a game on this computer has a folder of their own, the same each time: that of the game has to stay free for whom
    /// they join.
    /// </summary>
    public static DataFolder OpenForGuest(string path)
    {
        const int MostGuests = 8;
        for (int guest = 1; ; guest++)
        {
            string own = $"{path} guest {guest}";
            bool isNew = !Directory.Exists(own);
            try
            {
                DataFolder folder = Open(own);
                // Guests used to have their keys there.
                string keys = System.IO.Path.Combine(path, "keys.json");
                if (guest == 1 && isNew && File.Exists(keys)) File.Copy(keys, System.IO.Path.Combine(own, "keys.json"));
                return folder;
            }
            catch (TakenException) when (guest < MostGuests) { }
        }
    }

    public static DataFolder Open(string path)
    {
        try
        {
            Directory.CreateDirectory(path);
            return new(path,
                new FileStream(System.IO.Path.Combine(path, "running"), FileMode.OpenOrCreate, FileAccess.Write, FileShare.None));
        }
        catch (IOException fault) when ((fault.HResult & 0xffff) is BusyOnLinux or BusyOnMac or BusyOnWindows)
        {
            throw new TakenException("The game is already running with the data in {0}. Close it first.", path);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            throw new LaunchException("Your progress could not be kept, because {0} cannot be written. {1}", path, fault.Message);
        }
    }

    /// <summary>Hands a link to the game that runs with this data.</summary>
    public static void LeaveLink(string path, string link)
    {
        // The game may look at any moment, and shall find all of it.
        string draft = $"{LinkIn(path)}-{Environment.ProcessId}";
        File.WriteAllText(draft, link);
        File.Move(draft, LinkIn(path), overwrite: true);
    }

    /// <summary>The link that was opened beside this game; null when none was.</summary>
    public string? TakeLink()
    {
        if (!File.Exists(link)) return null;
        try
        {
            string left = File.ReadAllText(link);
            File.Delete(link);
            return left;
        }
        catch (IOException)
        {
            // Another program still looks at it, such as one that searches for viruses. It is there the next time, too.
            return null;
        }
    }

    public void Dispose() => hold.Dispose();

    private static string LinkIn(string path) => System.IO.Path.Combine(path, "link");

    internal sealed class TakenException(string reason, string path) : LaunchException(reason, path);
}
