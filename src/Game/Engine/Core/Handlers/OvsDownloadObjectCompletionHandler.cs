namespace Orvane.Game.Engine.Core.Handlers;

/// <summary>Reports the outcome of a request together with what it brought.</summary>
public sealed class OvsDownloadObjectCompletionHandler<T> : OvsDownloadCompletionHandler
{
    private Action<T?, string, bool, ErrorCode>? downloadObjectDelegate;

    public OvsDownloadObjectCompletionHandler(SceneObject? owner, Action<T?, string, bool, ErrorCode>? downloadObjectDelegate)
        : base(owner, null) => this.downloadObjectDelegate = downloadObjectDelegate;

    public void Invoke(T? theObject, string message, bool success, ErrorCode errorCode = ErrorCode.NoError) =>
        Deliver(downloadObjectDelegate, action => action(theObject, message, success, errorCode));

    public override void Invalidate()
    {
        base.Invalidate();
        downloadObjectDelegate = null;
    }
}
