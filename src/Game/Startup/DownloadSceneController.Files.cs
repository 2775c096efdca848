/*
 * Gathers the files the first scene needs, asks the player before a large download, then fetches
 * them and judges the result. The question comes before the new download date is stored, since it
 * is weighed against the date of the previous run. Too many failures end the way into the game
 * with a DeadEnd; a download that succeeds with some failures only shows an alert.
 */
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

    private async Task DownloadAssetFiles()
    {
        HashSet<int> files = FirstSceneFiles.Gather(My.ShipIfAny);
        await AskForDownload(files);
        // Written even when there is nothing to fetch, so a start within the next ten minutes asks
        // nothing.
        Stage.Platform.Prefs.Set(LastDownloadKey, $"{LocalTime:s}");
        PlayerPrefsHelper.Save();
        OvsDebug.LogWarning($"Downloading {files.Count} Assets");
        if (files.Count == 0) return;
        FailedFiles failed = new();
        AssetFileManager.DownloadPayload? download = null;
        bool succeeded = await Hear<bool>(told =>
            download = AlertController.StartAssetDownload(files, 20, failed.AssetFileDownloaded, told, showBlackOverlay: false));
        int fails = download?.DownloadFails ?? 0;
        if (succeeded) GameHooks.Current.ReportStep(BuriedPointEnum.UpdateCompleted);
        else StoredData.ClearPlayerPrefVersionNumbers();
        // A failed download below this limit throws nothing and returns silently further down.
        if (!succeeded && fails >= AssetFileManager.MAX_ALLOWED_FAILED_DOWNLOADS)
            throw new DeadEnd(failed.Message, () => Stop("Oops", failed.Message));
        // A few missing pictures keep nobody from playing.
        if (!succeeded || fails == 0) return;
        OvsDebug.LogWarning(failed.Message);
        AlertController.ShowAlert("Oops".Translate(), failed.Message);
    }

    private async Task AskForDownload(HashSet<int> files)
    {
        FileManager manager = FileManager.Instance;
        // Ids without a known file drop out, and files already on the disk add nothing to the
        // size.
        double bytes = files.Select(manager.GetFileById).OfType<OvFile>()
            .Where(file => !manager.DoesFileExist(file)).Sum(static file => file.Size);
        double size = Math.Round(bytes) / 1024 / 1024;
        if (!DateTime.TryParseExact(Stage.Platform.Prefs.GetText(LastDownloadKey), "s", CultureInfo.InvariantCulture,
            DateTimeStyles.None, out DateTime last))
            last = Configuration.Instance.OriginDate;
        // All three must hold: 3,670,016 bytes make 3.5, which is asked about only if the
        // remembered size is smaller and the last date over ten minutes old.
        bool isAsked = size >= LargeDownload && size > Configuration.Instance.LastDownloadSize && LocalTime - last > trustedTime;
        if (!isAsked)
        {
            // Only a size that passed without a question is remembered.
            Configuration.Instance.LastDownloadSize = size;
            return;
        }
        GameHooks.Current.ReportStep(BuriedPointEnum.MinorUpdate);
        string text = "Orvane needs to download {0}Mb of updated game assets to continue."
            .Translate(Math.Round(size, 1).Written("F1"));
        await Read(read => AlertController.ShowAlert(new("Additional Game Content".Translate(), text, CloseAction: read,
            OkString: "Continue".Translate())));
    }
}
