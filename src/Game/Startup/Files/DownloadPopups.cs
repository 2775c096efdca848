namespace Orvane.Game.Startup.Files;

/// <summary>The files that a screen needs, fetched behind a panel that shows how far they are.</summary>
public static partial class DownloadPopups
{
    private static readonly Popup assetDownloadPanel = new("AssetDownloadPanel") { IsEnforced = true };

    extension(Component asker)
    {
        /// <summary>
        /// Fetches those of the files that the device lacks. Then the asker
        /// goes on if it is still there, also without what can't be had.
        /// </summary>
        public void Fetch(HashSet<int> files, Action next) => AlertController.StartAssetDownload(files, endAction: _ =>
        {
            if (asker.Exists()) next();
        });
    }

    extension(AlertController)
    {
        /// <summary>
        /// Fetches those of the files that the device lacks, so many at a time, and tells whether all are there. Without any id it says
        /// so at once.
        /// </summary>
        public static AssetFileManager.DownloadPayload? StartAssetDownload(HashSet<int> requiredFileIDs, int threadLimit = 20,
            Action<FileProgress>? told = null, Action<bool>? endAction = null, bool showBlackOverlay = true) =>
            Download(assetDownloadPanel, requiredFileIDs, threadLimit, told, endAction, showBlackOverlay);

        /// <summary>Shows the panel as a sign that something takes a while.</summary>
        public static void ToggleStaticLoadingIndicator(bool shouldShow, string? text = null) =>
            AlertController.Host<AssetDownloadPanelController>(assetDownloadPanel).ToggleStaticLoadingIndicator(shouldShow, text);

        public static void HideAssetDownloadPanel()
        {
            assetDownloadPanel.Hide();
            AlertController.HideGreyScreen();
        }
    }

    private static AssetFileManager.DownloadPayload? Download(Popup popup, HashSet<int> requiredFileIDs, int threadLimit,
        Action<FileProgress>? told, Action<bool>? endAction, bool dimsScreen)
    {
        if (requiredFileIDs.Count > 0)
            return AlertController.Host<AssetDownloadPanelController>(popup, dimsScreen)
                .StartDownloadAssets(requiredFileIDs, threadLimit, told, End);
        End(true);
        return null;

        void End(bool success)
        {
            AlertController.HideGreyScreen();
            endAction?.Invoke(success);
        }
    }
}
