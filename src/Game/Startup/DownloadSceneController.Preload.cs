using Orvane.Game.Net.Transport;

namespace Orvane.Game.Startup;

/// <summary>What the device itself can give before the server is asked.</summary>
public sealed partial class DownloadSceneController
{
    private const long LeastFreeBytes = 100L << 20;

    private async Task ReadKeptTables()
    {
        if (!HasFreeSpace())
            throw new DeadEnd("Unsafe to start game.", static () => AlertController.ShowAlert("Error".Translate(),
                "You have insufficient device storage space available. Please ensure you have at least 100mb free storage space and try again.".Translate(),
                closeAction: AlertController.ConfirmQuit));
        await Preload("Settings", SettingsManager.Instance, SettingsManager.Instance.LoadSettings);
        await Preload("Files", FileManager.Instance, static handler => FileManager.Instance.LoadFiles(handler));
        await Preload("Sprites", SpriteManager.Instance, static handler => SpriteManager.Instance.LoadSprites(handler));
        InitializeDefaultImages();
    }

    private bool HasFreeSpace()
    {
        // Devices of this channel aren't asked.
        if (Channel.GetPlatformType() == PlatformType.TapTap_Channel17) return true;
        OvsDebug.Log("Checking for Free Space...");
        if (Stage.Platform.Data.FreeBytes is not { } free)
        {
            OvsDebug.Log("Error checking for free space. Assume everything is ok.");
            return true;
        }
        return free >= LeastFreeBytes;
    }

    /// <summary>A copy that can't be read doesn't end the start: the server has a good one.</summary>
    private async Task Preload<T>(string table, DesignManager<T> manager, Action<Action<Outcome>> load)
        where T : DesignManager<T>, new()
    {
        if (manager.HasLoadedDesignsHelper(table) || !manager.HasFile(table)) return;
        Outcome ended = await Hear(load);
        OvsDebug.Log($"{table} {(ended.Succeeded ? "preloaded successfully" : "failed to preload")}");
        // Places of pictures come with their tables, and nobody misses them until then.
        if (!ended.Succeeded && table != "Sprites")
            await Read(read => AlertController.ShowAlert("Error".Translate(), ended.Message, closeAction: read));
    }
}
