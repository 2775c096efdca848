/*
 * Passes a request's value, message, success and error code to one callback. Both kinds of outcome
 * go through PassOn to Invoke, whose Deliver call keeps the base class's rules: at most once, and
 * only while the owner exists.
 */
namespace Orvane.Game.Engine.Core.Handlers;

/// <summary>Reports the outcome of a request together with what it brought.</summary>
public sealed class OvsDownloadObjectCompletionHandler<T> : OvsDownloadCompletionHandler where T : notnull
{
    private Action<T?, string, bool, ErrorCode>? downloadObjectDelegate;

    public OvsDownloadObjectCompletionHandler(SceneObject? owner, Action<T?, string, bool, ErrorCode>? downloadObjectDelegate)
        : base(owner, null) => this.downloadObjectDelegate = downloadObjectDelegate;

    public static implicit operator Action<Outcome<T>>?(OvsDownloadObjectCompletionHandler<T>? handler) =>
        handler == null ? null : handler.PassOn;

    /// <summary>
    /// Reached when the handler was converted as its base type. A plain outcome holds no value, so
    /// the callback gets the default, null for a class or 0 for an int, even on success.
    /// </summary>
    protected override void HandleOutcome(Outcome outcome) => PassOn(new Outcome<T>(default, outcome.Error));

    public void Invoke(T? theObject, string message, bool success, ErrorCode errorCode = ErrorCode.NoError) =>
        Deliver(downloadObjectDelegate, action => action(theObject, message, success, errorCode));

    private void PassOn(Outcome<T> outcome) =>
        Invoke(outcome.Value, outcome.Error?.Message ?? "", outcome.Succeeded, outcome.Error?.ErrorCode ?? ErrorCode.NoError);

    public override void Invalidate()
    {
        base.Invalidate();
        downloadObjectDelegate = null;
    }
}
