using Orvane.Model.Designs;

namespace Orvane.Game.Engine.Shared;

/// <summary>What is kept on the device of the server's tables and files, and clearing it away.</summary>
public static class StoredData
{
    /// <summary>The tables whose versions are stored, each under the server's name and its own.</summary>
    private static readonly string[] versionNames =
    [
        "ServerSettingVersion", "StaticDesignVersion", "DynamicDesignVersion",
        .. DesignTableCatalog.Tables.Select(static table => table.Version).Distinct(),
    ];

    private static readonly PerRun<bool> isUnsaved = new();

    private static IFiles Data => GameRun.Current.Stage.Platform.Data;

    public static int GetDesignVersion(string versionName) =>
        GameRun.Current.Stage.Platform.Prefs.GetInt(Configuration.Instance.Server + versionName);

    /// <summary>Remembers which version of a table is stored on the device; 0 when none is.</summary>
    public static void SaveDesignVersionPlayerPref(string versionName, int version)
    {
        string key = Configuration.Instance.Server + versionName;
        // Each start says it again for every table.
        if (GameRun.Current.Stage.Platform.Prefs.GetInt(key) == version) return;
        GameRun.Current.Stage.Platform.Prefs.Set(key, version);
        // Tables come many at once, and whoever saves waits for the disk.
        if (isUnsaved.Value) return;
        isUnsaved.Value = true;
        GameRun.Current.MainThread.Post(static () =>
        {
            isUnsaved.Value = false;
            PlayerPrefsHelper.Save();
        });
    }

    /// <summary>Lets the next start download all tables anew.</summary>
    public static void ClearPlayerPrefVersionNumbers()
    {
        string server = Configuration.Instance.Server;
        foreach (string name in versionNames) GameRun.Current.Stage.Platform.Prefs.Set(server + name, 0);
        PlayerPrefsHelper.Save();
    }

    public static bool DeleteDataFiles() => Delete("Temp Data Files deleted", FilesIn(SimpleManager.dataServerPath));

    public static bool DeleteAssetFiles(bool deleteLanguageOnly = false)
    {
        string folder = AssetFileManager.assetRootPath;
        List<string> files = FilesIn(folder);
        if (!deleteLanguageOnly) return Delete("Temp Asset Files deleted", files);
        // The names come from the server: only what really lies in the folder may go.
        IEnumerable<string> ofLanguages = FileManager.Instance.GetAllFiles().Where(file => file.IsLanguageSpecific)
            .Select(file => $"{folder}/{file.AwsFilename}");
        return Delete("Temp Asset Language Files deleted", [.. files.Intersect(ofLanguages)]);
    }

    /// <summary>Deletes both kinds of files; true when all went well.</summary>
    public static bool DeleteTempFiles(bool deleteLanguageOnly = false) => DeleteDataFiles() & DeleteAssetFiles(deleteLanguageOnly);

    /// <summary>Empty while the folder isn't known: what has no name is all that the player has.</summary>
    private static List<string> FilesIn(string folder) => folder.Length == 0 ? [] : [.. Data.List(folder)];

    private static bool Delete(string message, List<string> files)
    {
        try
        {
            foreach (string file in files) Data.Delete(file);
            if (files.Count > 0) OvsDebug.Log(message);
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            GameRun.Current.Log.Error(error);
            return false;
        }
    }
}
