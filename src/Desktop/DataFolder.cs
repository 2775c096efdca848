using System.Text;
using Orvane.Game.Net.Transport;
using Orvane.Runtime;

namespace Orvane.Desktop;

/// <summary>Where the player's things are kept. One running game holds it at a time.</summary>
internal sealed class DataFolder : IDisposable
{
    private const int BusyOnLinux = 11, BusyOnMac = 35, BusyOnWindows = 32;
    private const string CaptainFile = "captain";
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
    /// Whoever joins a game on this computer has a folder of their own: that of the game has to stay free for whom they join.
    /// </summary>
    /// <param name="ask">
    /// Who of the guests with these names joins now. Any other number is somebody new, null somebody who has changed their mind.
    /// </param>
    public static DataFolder? OpenForGuest(string path, Func<string[], int?> ask)
    {
        const int MostGuests = 8;
        string[] places = [.. Enumerable.Range(1, MostGuests).Select(guest => $"{path} guest {guest}")];
        string[] known = [.. places.Where(IsFree)];
        if ((known.Length > 0 ? ask([.. known.Select(NameIn)]) : 0) is not { } chosen) return null;
        if (chosen < known.Length)
        {
            DataFolder guest = Open(known[chosen]);
            Prefs left = KeysIn(guest);
            // Older games have given them the host's keys, too.
            if (DeviceKeyHelper.OpensOwnShip(left)) DeviceKeyHelper.DropNameless(left);
            return guest;
        }
        string own = Array.Find(places, static place => !Directory.Exists(place))
            ?? throw new LaunchException("{0} guests have a captain here already. Go on as one of them.", MostGuests);
        DataFolder folder = Open(own);
        // Guests used to have their keys there.
        string keys = System.IO.Path.Combine(path, "keys.json");
        if (own == places[0] && File.Exists(keys))
        {
            File.Copy(keys, System.IO.Path.Combine(own, "keys.json"));
            DeviceKeyHelper.DropNameless(KeysIn(folder));
        }
        return folder;

        static Prefs KeysIn(DataFolder folder) => new(new DiskFiles(folder.Path), Console.Error.WriteLine, "keys.json");
    }

    /// <summary>Notes who plays with this data, for the next time that somebody is asked.</summary>
    public void Sign(string captain)
    {
        if (captain.Length == 0) return;
        try
        {
            new DiskFiles(Path).Write(CaptainFile, Encoding.UTF8.GetBytes(captain));
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            // The disk is full, and the game has more important things to save. The name that was there stays.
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
        try
        {
            File.WriteAllText(draft, link);
            File.Move(draft, LinkIn(path), overwrite: true);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            File.Delete(draft);
            throw new LaunchException("{0} can't be written, so nothing was changed. ({1})", LinkIn(path), fault.Message);
        }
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
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            // Another program still looks at it, such as one that searches for viruses. It is there the next time, too.
            return null;
        }
    }

    public void Dispose() => hold.Dispose();

    /// <summary>Somebody has played with this data, and nobody does now.</summary>
    private static bool IsFree(string path)
    {
        if (!Directory.Exists(path)) return false;
        try
        {
            Open(path).Dispose();
            return true;
        }
        catch (TakenException)
        {
            return false;
        }
        catch (LaunchException)
        {
            // It can't be written, as after a start as root. Whoever chooses it reads that.
            return true;
        }
    }

    private static string NameIn(string path)
    {
        try
        {
            return File.ReadAllText(System.IO.Path.Combine(path, CaptainFile));
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            // Nobody has signed it, or whoever did was root.
            return System.IO.Path.GetFileName(path);
        }
    }

    private static string LinkIn(string path) => System.IO.Path.Combine(path, "link");

    internal sealed class TakenException(string reason, string path) : LaunchException(reason, path);
}
