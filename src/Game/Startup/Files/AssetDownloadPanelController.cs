namespace Orvane.Game.Startup.Files;

/// <summary>Shows how far a download is, over whatever scene waits for it. One download at a time.</summary>
public sealed partial class AssetDownloadPanelController : Component
{
    public Text loadingText = null!;

    /// <summary>The latest progress of each file, from 0 to 100.</summary>
    private readonly Dictionary<int, int> fileProgressDictionary = [];

    private int requiredDownload, lastProgress, currentDownloadSeed;
    private bool isDownloading;
    private AssetFileManager.DownloadPayload? currentDownloadPayload;
    private Action<FileProgress>? tell;
    private Action<bool>? currentEndAction;

    /// <summary>Fetches what is not on this device yet. Null when nothing is missing: then the end action has already run.</summary>
    public AssetFileManager.DownloadPayload? StartDownloadAssets(HashSet<int> requiredFileIDs, int threadLimit = 20,
        Action<FileProgress>? told = null, Action<bool>? endAction = null) =>
        StartDownloadAssets(new Stack<OvFile>(requiredFileIDs.Select(FileManager.Instance.GetFileById).OfType<OvFile>()),
            threadLimit, told, endAction);

    public AssetFileManager.DownloadPayload? StartDownloadAssets(Stack<OvFile> requiredFiles, int threadLimit = 20,
        Action<FileProgress>? told = null, Action<bool>? endAction = null)
    {
        Stack<OvFile> missing = new(requiredFiles.Where(file => !FileManager.Instance.DoesFileExist(file)));
        if (missing.Count == 0)
        {
            endAction?.Invoke(true);
            return null;
        }
        // Whoever waits for the download that this one replaces shall not wait for ever.
        if (isDownloading) End(false);
        fileProgressDictionary.Clear();
        requiredDownload = missing.Count;
        lastProgress = 0;
        isDownloading = true;
        tell = told;
        currentEndAction = endAction;
        loadingText.Value = 0.Percent();
        Object.Active = true;
        currentDownloadSeed++;
        return currentDownloadPayload = AssetFileManager.Instance.downloadAssets(missing, AssetFilesDownloaded,
            currentDownloadSeed, threadLimit);
    }

    /// <summary>Lets the player wait for something else, with a text in place of the progress.</summary>
    public void ToggleStaticLoadingIndicator(bool shouldShow, string? text = null)
    {
        Object.Active = shouldShow;
        if (text != null) loadingText.Value = text;
    }

    protected override void Update()
    {
        if (!isDownloading) return;
        int progress = fileProgressDictionary.Values.Sum();
        int share = progress / requiredDownload;
        if (share > lastProgress)
        {
            lastProgress = share;
            loadingText.Value = share.Percent();
        }
        if (progress / 100 >= requiredDownload) End(true);
    }

    private void AssetFilesDownloaded(FileProgress file)
    {
        if (IsDestroyed || !isDownloading || file.Seed != currentDownloadSeed) return;
        fileProgressDictionary[file.FileId] = file.Percent;
        tell?.Invoke(file);
        if (!file.Succeeded && currentDownloadPayload?.DownloadFails >= AssetFileManager.MAX_ALLOWED_FAILED_DOWNLOADS) End(false);
    }

    private void End(bool success)
    {
        isDownloading = false;
        Object.Active = false;
        currentEndAction?.Invoke(success);
    }
}
