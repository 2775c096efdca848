namespace Orvane.Game.Engine.Shared;

/// <summary>Work beside the game and its way back.</summary>
public sealed partial class SharedManager
{
    /// <summary>
    /// Runs the action on a worker when the game uses several threads or the caller insists, otherwise at once, before
    /// this call returns.
    /// </summary>
    public void RunActionAsync(Action action, bool overridePrefs = false)
    {
        if (overridePrefs || Configuration.Instance.ShouldUseMultiThreading) ThreadHelper.InvokeActionAsync(action);
        else action();
    }

    /// <summary>Runs the action in a later frame under the same condition, otherwise at once.</summary>
    public void SendTaskToMainThread(Action action, bool overridePrefs = false)
    {
        if (overridePrefs || Configuration.Instance.ShouldUseMultiThreading) ThreadHelper.SendToMainThread(action);
        else action();
    }
}
