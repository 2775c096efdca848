namespace Orvane.Game.Startup.Files;

/// <summary>Which files of a download never came, for the player to read. Of many it names only the first.</summary>
public sealed class FailedFiles
{
    private const int LongestList = 24;

    private string failedFileIds = "", failedFileError = "";
    private int failedFileIdsOverflow;

    public string Message
    {
        get
        {
            string files = failedFileIdsOverflow == 0 ? $"({failedFileIds})" : $"({failedFileIds} +{failedFileIdsOverflow})";
            string advice = "Some pictures or sounds did not arrive. The next start of the game asks for them again.".Translate();
            return $"{advice}\n\n{"Failed to download asset file {0} from server.".Translate(files)}\n\nError: {failedFileError}";
        }
    }

    /// <summary>Called for each file of the download.</summary>
    public void AssetFileDownloaded(FileProgress file)
    {
        if (file.Succeeded) return;
        failedFileError = file.Error;
        if (failedFileIds.Length >= LongestList) failedFileIdsOverflow++;
        else failedFileIds += failedFileIds.Length == 0 ? $"{file.FileId}" : $", {file.FileId}";
    }
}
