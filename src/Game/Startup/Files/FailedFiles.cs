namespace Orvane.Game.Startup.Files;

/// <summary>Which files of a download never came, for the player to read. Of many it names only the first.</summary>
public sealed class FailedFiles
{
    private const int LongestList = 24;

    private string ids = "", error = "";
    private int overflow;

    public string Message => $"{"Failed to download asset file {0} from server.".Translate(overflow == 0 ? $"({ids})" : $"({ids} +{overflow})")}\n\nError: {error}";

    /// <summary>To be told of each file of the download.</summary>
    public void Hear(string filename, int fileProgress, int fileId, bool success, int downloadSeed, Action? failAction, string errorMessage)
    {
        if (success) return;
        error = errorMessage;
        if (ids.Length >= LongestList) overflow++;
        else ids += ids.Length == 0 ? $"{fileId}" : $", {fileId}";
    }
}
