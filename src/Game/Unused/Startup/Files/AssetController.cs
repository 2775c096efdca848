using System.Collections;

namespace Orvane.Game.Startup.Files;

/// <summary>Fetches the files of a stack, several at a time. The game's own files come through its asset cache.</summary>
public sealed class AssetController
{
    private const string Folder = "AssetFiles/";
    private const int MostTries = 4, SecondsOfPatience = 15;
    private static readonly PerRun<AssetController> _instance = new(() => new());

    private Stack<AssetFile> downloadAssetFileStack = [];
    private DownloadAssetsDelegate? AssetsDel;

    /// <summary>What became of a file. Progress is in percent; there never is a fail action.</summary>
    public delegate void DownloadAssetsDelegate(string url, int fileProgress, int fileId, bool success,
        string downloadSeed, Action? failAction);

    public static AssetController Instance => _instance.Value;

    private IEnumerator DownloadNext(string seed)
    {
        while (downloadAssetFileStack.TryPop(out AssetFile? file))
        {
            string url = $"{Configuration.Instance.AssetDownloadUrl}{file.Filename}"
                + $"?p={file.DateUpdated.Second}{file.DateUpdated.Millisecond}";
            bool isHere = false;
            for (int tries = FileHost.IsPlainName(file.Filename) ? MostTries : 0; !isHere && tries > 0; tries--)
            {
                Task<byte[]> fetching = FileHost.Fetch(url, SecondsOfPatience, isFresh: true);
                using IDisposable entry = GameRun.Current.UnderWay.Add(fetching);
                yield return Wait.End(fetching);
                isHere = fetching.IsCompletedSuccessfully && Save(file.Filename, fetching.Result);
            }
            AssetsDel?.Invoke(url, isHere ? 100 : 0, file.Id, isHere, seed, null);
            if (!isHere) yield break;
        }
    }

    private static bool Save(string name, byte[] content)
    {
        if (content.Length == 0) return false;
        try
        {
            GameRun.Current.Stage.Platform.Data.Write(Folder + name, content);
            return true;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            OvsDebug.Log($"Error: {fault.Message}");
            return false;
        }
    }

    public static string GetContentType(string type) => type switch
    {
        "Image/png" => ".png",
        "audio/x-wav" or "audio/wav" => ".wav",
        "audio/ogg" => ".ogg",
        "audio/mp3" => ".mp3",
        "application/octet-stream" => ".caf",
        _ => "",
    };

    /// <summary>The callback hears of each file once. A file that cannot be had ends one of the downloads side by side.</summary>
    public void DownloadAssets(Stack<AssetFile> assetFileStack, DownloadAssetsDelegate? del, string downloadSeed, int threadLimit)
    {
        downloadAssetFileStack = assetFileStack;
        AssetsDel = del;
        for (int i = 0; i < threadLimit; i++) SharedManager.Instance.Run(DownloadNext(downloadSeed));
    }
}
