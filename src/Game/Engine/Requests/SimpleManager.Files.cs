using System.Text;
using System.Xml;

namespace Orvane.Game.Engine.Requests;

/// <summary>
/// The copies of server replies that are kept for the next start: text files, one folder for each server. Readers call
/// parse, which may run on a worker, with the outer XML of each content element, and then tell how it ended.
/// </summary>
public abstract partial class SimpleManager
{
    /// <summary>What the log says of each such answer: tests look for it.</summary>
    public const string Unreadable = "the answer can't be read.";

    protected internal const string ParseFault = "An XML Parse error has occurred. Please try again.";
    private const string LoadFault = "Encountered an error while trying to load XML.";

    private static readonly PerRun<string?> rootPath = new(), serverPath = new();

    /// <summary>Readers and writers of one game take turns: a table may be written while another part of the game asks for it.</summary>
    private static readonly PerRun<Lock> disk = new(() => new());

    /// <summary>The folder of all servers, in the player's data.</summary>
    public static string dataRootPath => rootPath.Value ??= Path.Join(Configuration.Instance.DeviceStoragePath, "Data");

    /// <summary>The folder of the current server.</summary>
    public static string dataServerPath => serverPath.Value ??= $"{dataRootPath}/{Configuration.Instance.Server}";

    private static IFiles Data => GameRun.Current.Stage.Platform.Data;

    /// <summary>Finds the folders of the current server; asked to delete, it forgets those of the last one, not their files.</summary>
    public static void ResetDirectoryPaths(bool delete = false)
    {
        if (delete)
        {
            rootPath.Value = null;
            serverPath.Value = null;
        }
        _ = dataServerPath;
    }

    public bool HasFile(string filename) => Data.Exists(PathOf(filename));

    /// <summary>The kept copy of the table has that version. Version 0 is that of a table which the server doesn't have.</summary>
    public bool CheckDesignFile(string versionKey, int serverVersion, string fileName) =>
        serverVersion == 0 || StoredData.GetDesignVersion(versionKey) == serverVersion && HasFile(fileName);

    /// <summary>Whoever reads the file next gets this text, or none when the disk is full.</summary>
    public void SaveXml(string filename, string xmlText)
    {
        lock (disk.Value)
        {
            try
            {
                Data.Write(PathOf(filename), Encoding.UTF8.GetBytes(xmlText));
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException)
            {
                GameRun.Current.Log.Warning($"Failed to save XML file. {error.Message}");
                // The old copy would pass for the new one at the next start.
                if (error is IOException && Data.Exists(PathOf(filename))) Data.Delete(PathOf(filename));
            }
        }
    }

    /// <summary>Takes a reply apart. It is kept under its content's name, once all of it could be read.</summary>
    public void ReadXML(Action<Outcome>? del, OvsWebRequest webRequest, string headerName, string contentName,
        Action<string> parse, bool saveXML = true, bool forceThreadedExecution = false) =>
        SharedManager.Instance.RunActionAsync(() =>
        {
            string? error = Scan(webRequest.xmlText, headerName, contentName, parse, out Exception? fault);
            if (fault != null) GameRun.Current.Log.Error($"({contentName}) {Unreadable} {fault}");
            if (error == null && saveXML) SaveXml(contentName, webRequest.xmlText);
            Report(error, forceThreadedExecution, del);
        }, forceThreadedExecution);

    /// <summary>Reads a kept copy. One that can't be read is deleted, so that the next start fetches a new one.</summary>
    public void LoadAndReadXML(Action<Outcome>? del, string filename, string headerName,
        string contentName, Action<string> parse,
        bool forceThreadedExecution = false) => SharedManager.Instance.RunActionAsync(() =>
        {
            string? error;
            try
            {
                error = Scan(Read(filename), headerName, contentName, parse, out Exception? fault);
                if (fault != null)
                {
                    GameRun.Current.Log.Warning($"The copy of {filename} is damaged. {fault.Message}");
                    lock (disk.Value) Data.Delete(PathOf(filename));
                }
            }
            catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
            {
                error = LoadFault.Translate();
                // After a start as somebody else, such as root, only the player can help it.
                if (fault is UnauthorizedAccessException) error += $" ({fault.Message})";
            }
            Report(error, forceThreadedExecution, del);
        }, forceThreadedExecution);

    /// <summary>The version that a kept table says it has; 0 without one.</summary>
    public void GetDesignTableVersionOnDisk(string XMLDesignTableFileName, string XMLDesignTableName, Action<int> del) =>
        SharedManager.Instance.RunActionAsync(() =>
        {
            int version = VersionOf(XMLDesignTableFileName, XMLDesignTableName);
            SharedManager.Instance.SendTaskToMainThread(() => del(version));
        });

    /// <summary>It stands at the beginning, so that is all that is read.</summary>
    private static int VersionOf(string filename, string table)
    {
        try
        {
            lock (disk.Value)
            {
                if (!Data.Exists(PathOf(filename))) return 0;
                using Stream file = Data.Open(PathOf(filename));
                using XmlReader reader = XmlReader.Create(file);
                return reader.ReadToFollowing(table) && int.TryParse(reader.GetAttribute("version"), out int version) ? version : 0;
            }
        }
        catch (Exception fault) when (fault is XmlException or IOException or UnauthorizedAccessException)
        {
            GameRun.Current.Log.Warning($"The copy of {filename} is damaged. {fault.Message}");
            return 0;
        }
    }

    /// <summary>
    /// What went wrong, in words for the player; null when all could be read. The fault is that of a text that can't be read.
    /// </summary>
    private static string? Scan(string text, string headerName, string contentName, Action<string> parse, out Exception? fault)
    {
        fault = null;
        try
        {
            return new ReplyScanner().On(contentName, parse).Scan(text, headerName)?.Message;
        }
        catch (Exception error)
        {
            fault = error;
            return ParseFault.Translate();
        }
    }

    private static void Report(string? error, bool forceThreadedExecution, Action<Outcome>? del)
    {
        Outcome ended = error == null ? default : new OvServerMessage(error);
        if (del != null) SharedManager.Instance.SendTaskToMainThread(() => del(ended), forceThreadedExecution);
    }

    private static string Read(string filename)
    {
        lock (disk.Value) return Data.ReadText(PathOf(filename));
    }

    private static string PathOf(string filename) => $"{dataServerPath}/{filename}.txt";
}
