using Orvane.Game.Startup.Files;

namespace Orvane.Game.Regional.League;

/// <summary>The pictures of what a panel of the league is going to show.</summary>
public sealed partial class ChinaLeagueManager
{
    private const int DownloadsAtOnce = 20;

    /// <summary>
    /// Fetches what is missing of these files, then runs the action. It isn't
    /// run when too many never come; then the player can only start anew.
    /// </summary>
    public void DownloadAssetFiles(HashSet<int> requiredFileIDs, Action? endAction)
    {
        if (requiredFileIDs.Count == 0)
        {
            endAction?.Invoke();
            return;
        }
        AlertController.HideWaitPanel();
        FailedFiles failed = new();
        AssetFileManager.DownloadPayload? download = null;
        download = AlertController.StartAssetDownload(requiredFileIDs, DownloadsAtOnce,
            failed.AssetFileDownloaded, succeeded =>
            {
                int fails = download?.DownloadFails ?? 0;
                // The next start fetches the tables again: they may name files that nobody has any more.
                if (!succeeded) StoredData.ClearPlayerPrefVersionNumbers();
                bool isTooMany = !succeeded && fails >= AssetFileManager.MAX_ALLOWED_FAILED_DOWNLOADS;
                if (isTooMany || succeeded && fails > 0)
                    AlertController.ShowAlert("小问题".Translate(), failed.Message, isError: true, static () => GameController.ReloadGame());
                if (!isTooMany) endAction?.Invoke();
            }, showBlackOverlay: false);
    }
}
