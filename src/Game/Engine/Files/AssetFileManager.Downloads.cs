using System.Collections;

namespace Orvane.Game.Engine.Files;

/// <summary>Fetches files, several side by side. Each is tried a few times, the last time from another host.</summary>
public sealed partial class AssetFileManager
{
    /// <summary>After this many failed tries a file gets one more, from another host.</summary>
    public const int MAX_ALLOWED_FAILED_DOWNLOADS = 3;

    private const int SecondsOfPatience = 120, LongestLock = 60;

    /// <summary>How many seconds a host may send nothing before it is asked again.</summary>
    private const float LongestStall = 15;

    private const float SmallestProgress = 0.01f;

    /// <summary>Fetches the files, so many at a time; what is on the device already is fetched anew.</summary>
    public DownloadPayload downloadAssets(Stack<OvFile> fileStacks, Action<FileProgress>? told, int downloadSeed, int threadLimit)
    {
        DownloadPayload batch = new(fileStacks, told, downloadSeed);
        for (int i = 0; i < threadLimit; i++) StartRoutine(FetchFiles(batch));
        return batch;
    }

    private IEnumerator FetchFiles(DownloadPayload batch)
    {
        while (batch.DownloadNext() is { } file)
        {
            // The host stalled at the last try.
            if (batch.RetryCount(file) > MAX_ALLOWED_FAILED_DOWNLOADS) batch.Report(file, "", 100, success: false);
            else yield return Fetch(batch, file);
        }
    }

    private IEnumerator Fetch(DownloadPayload batch, OvFile file)
    {
        OvsDebug.Log($"Downloading {file.AwsFilename} ({file.Id})");
        if (PathOf(file) is not { } path)
        {
            Fail(batch, file, "", "The file's name leads out of its folder.");
            yield break;
        }
        yield return Remove(path);

        string url = AddressOf(file, batch);
        float progress = 0;
        bool hasStalled;
        using CancellationTokenSource stop = new();
        Task<byte[]> fetching = FileHost.Fetch(url, SecondsOfPatience, isFresh: true, share => progress = share, stop.Token);
        using IDisposable entry = Stage.Run.UnderWay.Add(fetching);
        try
        {
            yield return Watch(batch, file, url, fetching, () => progress);
            hasStalled = !fetching.IsCompleted;
        }
        finally
        {
            stop.Cancel();
        }

        if (hasStalled) batch.RetryFile(file);
        else if (fetching.IsCompletedSuccessfully && fetching.Result.Length > 0)
            yield return StoreFile(batch, file, url, path, fetching.Result);
        else Fail(batch, file, url, fetching.Exception?.GetBaseException().Message ?? "The file is empty.");
    }

    /// <summary>Tells how far the file has come. It ends with the file, or when the host has sent nothing for too long.</summary>
    private IEnumerator Watch(DownloadPayload batch, OvFile file, string url, Task fetching, Func<float> progress)
    {
        float shown = 0, stalled = 0;
        do
        {
            yield return null;
            float share = progress();
            if (!batch.IsHeard || share >= 1) continue;
            stalled += Stage.Clock.RealDelta;
            if (share - shown <= SmallestProgress) continue;
            shown = share;
            stalled = 0;
            batch.Report(file, url, (int)MathF.Ceiling(share * 100), success: true);
        }
        while (!fetching.IsCompleted && stalled <= LongestStall);
    }

    private IEnumerator StoreFile(DownloadPayload batch, OvFile file, string url, string path, byte[] content)
    {
        Task writing = Task.Run(() => Stage.Platform.Data.Write(path, content));
        using IDisposable entry = Stage.Run.UnderWay.Add(writing);
        yield return Wait.End(writing);
        textures.Remove(file);
        if (writing.Exception?.GetBaseException() is { } fault)
        {
            // It can be shown all the same, until the game ends.
            file.InMemory = true;
            file.ByteData = content;
            Stage.Run.Log.Warning($"{file.AwsFilename} could not be kept. {fault.Message}");
            Fail(batch, file, url, fault.Message);
        }
        else if (!FileManager.Instance.DoesFileExist(file)) Fail(batch, file, url, "");
        else
        {
            file.InMemory = false;
            file.ByteData = null;
            batch.Report(file, url, 100, success: true);
        }
    }

    private void Fail(DownloadPayload batch, OvFile file, string url, string error)
    {
        OvsDebug.Log($"Fail file: {file.AwsFilename} ({file.Id}) (error:{error})");
        int tries = batch.RetryCount(file);
        if (tries < MAX_ALLOWED_FAILED_DOWNLOADS)
        {
            batch.UseFallback |= tries == MAX_ALLOWED_FAILED_DOWNLOADS - 1;
            batch.RetryFile(file);
            return;
        }
        file.UseLocalFile |= file.Id == PlaceholderFileId;
        batch.Report(file, url, 100, success: false, error);
    }

    /// <summary>Tries for a while, since another program may hold the old copy.</summary>
    private IEnumerator Remove(string path)
    {
        IFiles data = Stage.Platform.Data;
        for (int seconds = 0; data.Exists(path) && !TryDelete(path); seconds++)
        {
            if (seconds == LongestLock)
            {
                OvsDebug.LogError("Asset file is locked for too long.");
                yield break;
            }
            yield return Yielders.Get(1);
        }
    }

    private bool TryDelete(string path)
    {
        try
        {
            Stage.Platform.Data.Delete(path);
            return true;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }

    private static string AddressOf(OvFile file, DownloadPayload batch)
    {
        Configuration configuration = Configuration.Instance;
        string host = batch.UseFallback ? configuration.S3AssetDownloadUrl : configuration.AssetDownloadUrl;
        string name = string.Join('/', file.AwsFilename.Split('/').Select(Uri.EscapeDataString));
        int tries = batch.RetryCount(file);
        string time = tries < 2 ? "" : $"&timestamp={GameRun.Current.Time.GetLocalNow():s}";
        return $"{host}{name}?version={GameHooks.Current.Settings.FileVersion}&attempt={tries}{time}";
    }
}
