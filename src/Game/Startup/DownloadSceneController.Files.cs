using System.Globalization;
using Orvane.Game.Regional.Channel;
using Orvane.Game.Startup.Files;

namespace Orvane.Game.Startup;

/// <summary>The pictures and sounds of the first scene. Before a large download the player is asked.</summary>
public sealed partial class DownloadSceneController
{
    private const string LastDownloadKey = "LastAssetDownloadDate";
    private const double LargeDownload = 3;
    private static readonly TimeSpan trustedTime = TimeSpan.FromMinutes(10);

    private AssetFileManager.DownloadPayload? assetDownloadPayload;
    private FailedFiles failedFiles = new();

    private void DownloadAssetFiles() => Try(() => AskForDownload(FirstSceneFiles.Gather(My.ShipIfAny)), "An error has occurred.");

    private void AskForDownload(HashSet<int> files)
    {
        FileManager manager = FileManager.Instance;
        double bytes = files.Select(manager.GetFileById).OfType<OvFile>()
            .Where(file => !manager.DoesFileExist(file)).Sum(file => file.Size);
        double size = Math.Round(bytes) / 1024 / 1024;
        if (!DateTime.TryParseExact(Stage.Platform.Prefs.GetText(LastDownloadKey), "s", CultureInfo.InvariantCulture,
            DateTimeStyles.None, out DateTime last))
            last = Configuration.Instance.OriginDate;
        bool isAsked = size >= LargeDownload && size > Configuration.Instance.LastDownloadSize && LocalTime - last > trustedTime;
        if (!isAsked)
        {
            Configuration.Instance.LastDownloadSize = size;
            ConfirmDownloadAssetFiles(files);
            return;
        }
        Channel.ReportPlatformUserLoginInfo(BuriedPointEnum.MinorUpdate);
        string text = "Orvane needs to download {0}Mb of updated game assets to continue."
            .Translate(Math.Round(size, 1).Written("F1"));
        AlertController.ShowAlert(new("Additional Game Content".Translate(), text,
            CloseAction: () => Try(() => ConfirmDownloadAssetFiles(files)), OkString: "Continue".Translate()));
    }

    private void ConfirmDownloadAssetFiles(HashSet<int> files)
    {
        Stage.Platform.Prefs.Set(LastDownloadKey, LocalTime.ToString("s", CultureInfo.InvariantCulture));
        PlayerPrefsHelper.Save();
        failedFiles = new();
        OvsDebug.LogWarning($"Downloading {files.Count} Assets");
        if (files.Count == 0)
        {
            ShowProgress(100);
            TriggerEndOfDownloads();
        }
        else
            assetDownloadPayload = AlertController.StartAssetDownload(files, 20, failedFiles.AssetFileDownloaded,
                success => Try(() => AssetFileDownloadComplete(success)), showBlackOverlay: false);
    }

    /// <summary>A few missing pictures keep nobody from playing.</summary>
    private void AssetFileDownloadComplete(bool success)
    {
        int fails = assetDownloadPayload?.DownloadFails ?? 0;
        if (success) Channel.ReportPlatformUserLoginInfo(BuriedPointEnum.UpdateCompleted);
        else StoredData.ClearPlayerPrefVersionNumbers();
        if (!success && fails >= AssetFileManager.MAX_ALLOWED_FAILED_DOWNLOADS)
        {
            Stop("Oops", failedFiles.Message);
            return;
        }
        if (success && fails > 0) AlertController.ShowAlert("Oops".Translate(), failedFiles.Message);
        TriggerEndOfDownloads();
    }
}
