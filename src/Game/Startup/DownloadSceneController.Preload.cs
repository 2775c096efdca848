using Orvane.Game.Net.Transport;

namespace Orvane.Game.Startup;

/// <summary>What the device itself can give before the server is asked.</summary>
public sealed partial class DownloadSceneController
{
    private const long LeastFreeBytes = 100L << 20;

    private bool HasFreeSpace()
    {
        // Devices of this channel aren't asked.
        if (Channel.GetPlatformType() == PlatformType.TapTap_Channel17) return true;
        if (Stage.Platform.Data.FreeBytes is not { } free)
        {
            OvsDebug.Log("Error checking for free space. Assume everything is ok.");
            return true;
        }
        return free >= LeastFreeBytes;
    }

    private void PreloadSettings() => Preload("Settings", SettingsManager.Instance, SettingsManager.Instance.LoadSettings, PreloadFiles);

    private void PreloadFiles() =>
        Preload("Files", FileManager.Instance, handler => FileManager.Instance.LoadFiles(handler), PreloadSprites);

    private void PreloadSprites() =>
        Preload("Sprites", SpriteManager.Instance, handler => SpriteManager.Instance.LoadSprites(handler), InitializeDefaultImages);

    /// <summary>A copy that can't be read is no reason to bother anybody: the server has a good one.</summary>
    private void Preload<T>(string table, DesignManager<T> manager, Action<Action<Outcome>> load, Action next)
        where T : DesignManager<T>, new()
    {
        if (manager.HasLoadedDesignsHelper(table) || !manager.HasFile(table))
        {
            next();
            return;
        }
        load(Then(ended =>
        {
            OvsDebug.Log($"{table} {(ended.Succeeded ? "preloaded successfully" : "failed to preload")}");
            next();
        }));
    }
}
