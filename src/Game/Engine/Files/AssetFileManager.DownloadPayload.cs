namespace Orvane.Game.Engine.Files;

public sealed partial class AssetFileManager
{
    /// <summary>Files that are fetched together, by several workers.</summary>
    public sealed class DownloadPayload(Stack<OvFile> files, Action<FileProgress>? told = null, int downloadSeed = 0)
    {
        private readonly Dictionary<int, int> downloadRetries = [];

        public bool IsHeard => told != null;

        /// <summary>The first host has failed, so the other one is asked from now on.</summary>
        public bool UseFallback { get; set; }

        /// <summary>How many of its files have failed too often.</summary>
        public int DownloadFails => downloadRetries.Values.Count(count => count >= MAX_ALLOWED_FAILED_DOWNLOADS);

        public OvFile? DownloadNext() => files.TryPop(out OvFile? next) ? next : null;

        public int RetryCount(OvFile file) => downloadRetries.GetValueOrDefault(file.Id);

        /// <summary>The file comes next once more.</summary>
        public void RetryFile(OvFile file)
        {
            downloadRetries[file.Id] = RetryCount(file) + 1;
            files.Push(file);
        }

        internal void Report(OvFile file, string url, int fileProgress, bool success, string error = "") =>
            told?.Invoke(new(url, fileProgress, file.Id, success, downloadSeed, error));
    }
}
