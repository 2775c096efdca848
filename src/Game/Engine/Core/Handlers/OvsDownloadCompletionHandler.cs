/*
 * Delivers a result as four plain values to one callback, at most once, through the base class's
 * Deliver. Code that reports an Outcome can take the handler itself: it converts to an action that
 * unpacks the outcome and calls Invoke.
 */
namespace Orvane.Game.Engine.Core.Handlers;

/// <summary>What the game's managers report to: message, success, error code and a label of where the outcome came from.</summary>
public class OvsDownloadCompletionHandler : CompletionHandler
{
    /// <summary>
    /// Set by the constructor that takes an owner, even a null one; only then does IsOwnerAlive ask
    /// the base class.
    /// </summary>
    private readonly bool _targetRefValidation;
    private Action<string, bool, ErrorCode, string>? downloadDelegate;

    public OvsDownloadCompletionHandler() { }

    /// <summary>Without an owner the callback is always delivered.</summary>
    public OvsDownloadCompletionHandler(Action<string, bool, ErrorCode, string>? downloadDelegate) =>
        this.downloadDelegate = downloadDelegate;

    public OvsDownloadCompletionHandler(SceneObject? owner, Action<string, bool, ErrorCode, string>? downloadDelegate)
        : base(owner, null)
    {
        this.downloadDelegate = downloadDelegate;
        _targetRefValidation = true;
    }

    protected override bool IsOwnerAlive => !_targetRefValidation || base.IsOwnerAlive;

    public static implicit operator Action<Outcome>?(OvsDownloadCompletionHandler? handler) =>
        handler == null ? null : handler.HandleOutcome;

    /// <summary>
    /// Success gives "", true and NoError; the source label stays empty. Being virtual, it lets a
    /// converted handler of a derived type use its own version.
    /// </summary>
    protected virtual void HandleOutcome(Outcome outcome) =>
        Invoke(outcome.Error?.Message ?? "", outcome.Succeeded, outcome.Error?.ErrorCode ?? ErrorCode.NoError);

    public void Invoke(string message, bool success, ErrorCode errorCode = ErrorCode.NoError, string source = "") =>
        Deliver(downloadDelegate, action => action(message, success, errorCode, source));

    public override void Invalidate()
    {
        base.Invalidate();
        downloadDelegate = null;
    }
}
