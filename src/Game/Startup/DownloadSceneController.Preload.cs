namespace Orvane.Game.Startup;

/// <summary>What the device itself can give before the server is asked.</summary>
public sealed partial class DownloadSceneController
{
    private const long LeastFreeBytes = 100L << 20;

    private bool HasFreeSpace()
    {
        if (Stage.Platform.Data.FreeBytes is not { } free)
        {
            OvsDebug.Log("Error checking for free space. Assume everything is ok.");
            return true;
        }
        return free >= LeastFreeBytes;
    }

    private void PreloadSettings() => Preload("Settings", SettingsManager.Instance, SettingsManager.Instance.LoadSettings, PreloadFiles, true);

    private void PreloadFiles() =>
        Preload("Files", FileManager.Instance, handler => FileManager.Instance.LoadFiles(handler), PreloadSprites, true);

    /// <summary>Without them the screen shows the pictures that came with the game, which is no reason to bother anybody.</summary>
    private void PreloadSprites() =>
        Preload("Sprites", SpriteManager.Instance, handler => SpriteManager.Instance.LoadSprites(handler), InitializeDefaultImages, false);

    private void Preload<T>(string table, DesignManager<T> manager, Action<OvsDownloadCompletionHandler> load, Action next, bool tellsOfFailure)
        where T : DesignManager<T>, new()
    {
        if (manager.HasLoadedDesignsHelper(table) || !manager.HasFile(table))
        {
            next();
            return;
        }
        InitiateDownload(load, Then((message, success, _, _) =>
        {
            OvsDebug.Log($"{table} {(success ? "preloaded successfully" : "failed to preload")}");
            if (success || !tellsOfFailure) next();
            else AlertController.ShowAlert("Error".Translate(), message, closeAction: () => Try(next));
        }));
    }
}
