namespace Orvane.Game.Engine.Files;

/// <summary>The server's table of all files that the game can download.</summary>
public sealed partial class FileManager : DesignManager<FileManager>, IOutlivesPlayer
{
    private readonly DesignTable<OvFile> table;
    private readonly Dictionary<string, OvFile> fileDictByName = [];

    public FileManager()
    {
        table = Table("Files", FileContainer.LoadFromText, all => all.FileContainer, file => file.Id);
        table.LastCounts = true;
        table.Changed = TakeNames;
    }

    public void LoadFiles(Action<Outcome>? handler, bool forceThreadedExecution = true) =>
        table.Load(handler, forceThreadedExecution);

    public OvFile? GetFileById(int fileId) => table.Find(fileId);
    public OvFile? GetFileByName(string name) => fileDictByName.GetValueOrDefault(name);
    public List<OvFile> GetFilesByCategory(FileDownloadCategory category) =>
        table.Rows.FindAll(file => file.FileDownloadCategory == category);
    public List<OvFile> GetAllFiles() => [.. table.Rows];

    /// <summary>
    /// The file is on this device, and current unless its date is to be ignored. Sounds that came with the game always are.
    /// </summary>
    public bool DoesFileExist(OvFile? thisOvFile, bool ignoreModifiedDate = false)
    {
        if (thisOvFile == null) return false;
        if (thisOvFile.FileType == FileType.Sound && Stage.Sounds.Has(thisOvFile.Filename)) return true;
        IFiles data = Stage.Platform.Data;
        return AssetFileManager.PathOf(thisOvFile) is { } path && data.Exists(path) && data.SizeOf(path) > 0
            && (ignoreModifiedDate || AssetFileManager.Instance.GetLastModifiedDateOfFile(path) >= thisOvFile.DateUpdated);
    }

    /// <summary>A scene that brings the manager itself wants it filled.</summary>
    protected override void OnExist()
    {
        if (!IsStartingUp) LoadKeptTables();
    }

    private void TakeNames()
    {
        fileDictByName.Clear();
        foreach (OvFile file in table.Rows) fileDictByName[file.Filename] = file;
    }
}
