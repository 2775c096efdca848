/*
 * Hands the outcome of a request to one delegate, by way of the base class's Deliver. The short
 * Invoke stands for success with an empty message and goes through the virtual overload, so a
 * subclass that overrides the long one changes both.
 */
namespace Orvane.Game.Engine.Layer.Handlers;

/// <summary>The engine layer's report of a finished request: message, success and a plain error number.</summary>
public class DownloadCompletionHandler : CompletionHandler
{
    private const int NoErrorCode = -1;
    private Action<string, bool, int>? downloadDelegate;

    public DownloadCompletionHandler() { }

    public DownloadCompletionHandler(SceneObject? owner, Action<string, bool, int>? downloadDelegate)
        : base(owner, null) => this.downloadDelegate = downloadDelegate;

    public override void Invoke() => Invoke("", true, NoErrorCode);

    public virtual void Invoke(string message, bool success, int errorCode) =>
        Deliver(downloadDelegate, action => action(message, success, errorCode));

    /// <summary>
    /// Drops the delegate too, so the handler no longer keeps alive what that has captured.
    /// </summary>
    public override void Invalidate()
    {
        base.Invalidate();
        downloadDelegate = null;
    }
}
