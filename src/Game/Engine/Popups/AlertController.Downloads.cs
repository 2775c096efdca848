namespace Orvane.Game.Engine.Popups;

/// <summary>The files that a screen needs, fetched behind a panel that shows how far they are.</summary>
public static partial class AlertController
{
    /// <summary>
    /// Fetches those of the files that the device lacks, so many at a time, and tells whether all are there. Without any id it says
    /// so at once.
    /// </summary>
    public static AssetFileManager.DownloadPayload? StartAssetDownload(HashSet<int> requiredFileIDs, int threadLimit = 20,
        DownloadAssetsCompletionHandler? downloadDel = null, Action<bool>? endAction = null, bool showBlackOverlay = true)
    {
        Pending.Note();
        endAction?.Invoke(requiredFileIDs.Count == 0);
        return null;
    }

    public static void StartAssetDownload(HashSet<int> requiredFileIDs, int threadLimit, DownloadAssetsCompletionHandler? downloadDel,
        OvsTypedActionCompletionHandler<bool>? ovsTypedEndAction, bool showBlackOverlay = true) =>
        StartAssetDownload(requiredFileIDs, threadLimit, downloadDel, success => ovsTypedEndAction?.Invoke(success), showBlackOverlay);

    /// <summary>The same for packages of files.</summary>
    public static void StartAADownload(HashSet<int> requiredFileIDs, int threadLimit = 20,
        DownloadAssetsCompletionHandler? downloadDel = null, Action<bool>? endAction = null, bool showBlackOverlay = true)
    {
        Pending.Note();
        endAction?.Invoke(requiredFileIDs.Count == 0);
    }

    /// <summary>The panel alone, before anything is fetched.</summary>
    public static void PreshowDownloadOverlay() => Pending.Note();

    /// <summary>The panel as a sign that something takes a while.</summary>
    public static void ToggleStaticLoadingIndicator(bool shouldShow, string? text = null) => Pending.Note();

    public static void HideAssetDownloadPanel() => Pending.Note();
    public static void HideAADownloadPanel() => Pending.Note();
}
