/*
 * Adds the fetched object to the report of a request. The inherited ways to invoke still work:
 * they end in the overload with the object and pass the default of T, so the delegate must be
 * ready for null or zero. The base gets no delegate of its own, so only the one kept here is
 * called.
 */
namespace Orvane.Game.Engine.Layer.Handlers;

/// <summary>A finished request with what it brought.</summary>
public class DownloadObjectCompletionHandler<T> : DownloadCompletionHandler
{
    private Action<T?, string, bool, int>? downloadObjectDelegate;

    public DownloadObjectCompletionHandler(SceneObject? owner, Action<T?, string, bool, int>? downloadObjectDelegate)
        : base(owner, null) => this.downloadObjectDelegate = downloadObjectDelegate;

    public override void Invoke(string message, bool success, int errorCode) => Invoke(default, message, success, errorCode);

    public virtual void Invoke(T? theObject, string message, bool success, int errorCode) =>
        Deliver(downloadObjectDelegate, action => action(theObject, message, success, errorCode));

    public override void Invalidate()
    {
        base.Invalidate();
        downloadObjectDelegate = null;
    }
}

/// <summary>The same for askers that are no scene objects: it is always delivered.</summary>
public sealed class DownloadActionCompletionHandler<T>(Action<T?, string, bool, int>? downloadObjectDelegate)
    : DownloadObjectCompletionHandler<T>(null, downloadObjectDelegate)
{
    /// <summary>
    /// There is no owner to ask, since the constructor passes null for it.
    /// </summary>
    protected override bool IsOwnerAlive => true;
}
