namespace Orvane.Game.Startup.Files;

public static partial class DownloadPopups
{
    private static readonly Popup aaDownloadPanel = new("AADownloadPanel");

    extension(AlertController)
    {
        /// <summary>Grays the screen before the game knows what to fetch. The download ends it.</summary>
        public static void PreshowDownloadOverlay()
        {
            AlertController.Host<AssetDownloadPanelController>(assetDownloadPanel);
            AlertController.ShowGreyScreen();
        }

        /// <summary>Downloads packages of files.</summary>
        public static void StartAADownload(HashSet<int> requiredFileIDs, int threadLimit = 20,
            Action<FileProgress>? told = null, Action<bool>? endAction = null, bool showBlackOverlay = true) =>
            Download(aaDownloadPanel, requiredFileIDs, threadLimit, told, endAction, showBlackOverlay);

        public static void HideAADownloadPanel() => aaDownloadPanel.Hide();
    }
}
