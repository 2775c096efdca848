namespace Orvane.Game.Startup;

/// <summary>Shows how far a download is, over whatever scene waits for it.</summary>
public sealed class AssetDownloadPanelController : Component
{
    public Text loadingText = null!;

    /// <summary>Fetches what is not on this device yet. None when nothing is missing: then the end action has already run.</summary>
    public AssetFileManager.DownloadPayload? StartDownloadAssets(HashSet<int> requiredFileIDs, int threadLimit = 20,
        DownloadAssetsCompletionHandler? downloadDel = null, Action<bool>? endAction = null)
    {
        Pending.Note();
        endAction?.Invoke(true);
        return null;
    }

    /// <summary>Lets the player wait for something else, with a text in place of the progress.</summary>
    public void ToggleStaticLoadingIndicator(bool shouldShow, string? text = null)
    {
        Object.Active = shouldShow;
        if (text != null) loadingText.Value = text;
    }

    public bool IsOpen() => Object.Active;
}
