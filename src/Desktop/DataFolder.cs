namespace Orvane.Desktop;

/// <summary>Where the player's things are kept. One running game holds it at a time.</summary>
internal sealed class DataFolder : IDisposable
{
    private const int BusyOnLinux = 11, BusyOnMac = 35, BusyOnWindows = 32;
    private readonly FileStream hold;

    private DataFolder(string path, FileStream hold)
    {
        Path = path;
        this.hold = hold;
    }

    public string Path { get; }

    public static string Usual => System.IO.Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "Orvane");

    /// <summary>Whoever joins a game on this computer finds its folder taken. They have one of their own, the same each time.</summary>
    public static DataFolder OpenForGuest(string path)
    {
        const int MostGuests = 8;
        for (int guest = 0; ; guest++)
        {
            try
            {
                return Open(guest == 0 ? path : $"{path} guest {guest}");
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
            throw new TakenException($"The game is already running with the data in {path}. Close it first.");
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            throw new LaunchException($"Your progress could not be kept, because {path} cannot be written. {fault.Message}");
        }
    }

    public void Dispose() => hold.Dispose();

    private sealed class TakenException(string message) : LaunchException(message);
}
