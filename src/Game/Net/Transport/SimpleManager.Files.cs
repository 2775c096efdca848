namespace Orvane.Game.Net.Transport;

/// <summary>
/// The copies of server replies that are kept for the next start: text files, one folder for each server. Readers call
/// parse, which may run on a worker, with the outer XML of each content element, and then report to the handler.
/// </summary>
public abstract partial class SimpleManager
{
    /// <summary>The folder of the current server, in the player's data.</summary>
    public static string dataServerPath => Pending.Noted("");

    /// <summary>Finds the folders of the current server; asked to delete, it forgets those of the last one, not their files.</summary>
    public static void ResetDirectoryPaths(bool delete = false) => Pending.Note();

    public bool HasFile(string filename) => Pending.Noted(false);

    /// <summary>With editorOnly nothing is kept on a player's machine.</summary>
    public void SaveXml(string filename, string xmlText, bool editorOnly = true, bool forceThreadedExecution = false) => Pending.Note();

    /// <summary>Hands over the text of a file: an empty one when the file is missing, none when it can't be read.</summary>
    public void LoadXML(string filename, Action<OvsWebRequest?> loadCompleteDel)
    {
        Pending.Note();
        loadCompleteDel(new OvsWebRequest());
    }

    public void ReadXML(OvsDownloadCompletionHandler? del, OvsWebRequest webRequest, string headerName, string contentName,
        Action<string> parse, bool saveXML = true, bool forceThreadedExecution = false)
    {
        Pending.Note();
        del?.Invoke("", false, source: headerName);
    }

    public void LoadAndReadXML(OvsDownloadCompletionHandler? del, string filename, string headerName, string contentName,
        Action<string> parse, bool saveXML = true, bool forceThreadedExecution = false)
    {
        Pending.Note();
        del?.Invoke("", false);
    }

    public void ReadJson(OvsDownloadCompletionHandler? del, OvsWebRequest webRequest, string jsonName, string contentName,
        Action<string> parse, bool saveJSON = false, bool forceThreadedExecution = false)
    {
        Pending.Note();
        del?.Invoke("", false, source: jsonName);
    }

    /// <summary>The version that a kept table says it has; 0 without one.</summary>
    public void GetDesignTableVersionOnDisk(string XMLDesignTableFileName, string XMLDesignTableName, Action<int> del)
    {
        Pending.Note();
        del(0);
    }
}
