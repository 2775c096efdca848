namespace Orvane.Game.Startup;

/// <summary>The server's table of all files that the game can download.</summary>
public sealed class FileManager : DesignManager<FileManager>
{
    public OvFile? GetFileById(int fileId) => Pending.Noted<OvFile?>(null);
    public OvFile? GetFileByName(string name) => Pending.Noted<OvFile?>(null);
    public List<OvFile> GetAllFiles() => Pending.Noted<List<OvFile>>([]);

    /// <summary>The file is on this device, and current unless its date is to be ignored.</summary>
    public bool DoesFileExist(OvFile? thisOvFile, bool ignoreModifiedDate = false) => Pending.Noted(false);
}
