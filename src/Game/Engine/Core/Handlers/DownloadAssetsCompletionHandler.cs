namespace Orvane.Game.Engine.Core.Handlers;

/// <summary>Reports the progress of downloads, many times, until its owner is gone or it is invalidated.</summary>
public sealed class DownloadAssetsCompletionHandler : CompletionHandler
{
    /// <summary>Progress is in percent; the fail action may start the file again.</summary>
    public delegate void DownloadAssetsDelegate(string url, int fileProgress, int fileId, bool success, int downloadSeed,
        Action? failAction, string errorMessage);

    private DownloadAssetsDelegate? downloadDelegate;

    public DownloadAssetsCompletionHandler() { }

    public DownloadAssetsCompletionHandler(SceneObject? owner, DownloadAssetsDelegate? downloadDelegate) : base(owner, null) =>
        this.downloadDelegate = downloadDelegate;

    public override void Invoke() => Invoke("", 0, 0, false, 0, null, "");

    public void Invoke(string url, int fileProgress, int fileId, bool success, int downloadSeed, Action? failAction,
        string errorMessage)
    {
        if (IsOwnerAlive) downloadDelegate?.Invoke(url, fileProgress, fileId, success, downloadSeed, failAction, errorMessage);
    }

    public override void Invalidate()
    {
        base.Invalidate();
        downloadDelegate = null;
    }
}
