using System.Collections;

namespace Orvane.Game.Engine.Shared;

/// <summary>
/// Delayed actions, and short scripts of visual steps. A script is a queue of actions that belongs to its caller; each
/// step runs the next one when it ends.
/// </summary>
public sealed partial class SharedManager
{
    /// <summary>Runs an action later, whatever becomes of the asking object.</summary>
    public Routine DelayAction(Action? action, float delay) => Run(DelayActionRoutine(action, delay));

    /// <summary>To be run on a component of the caller's: it ends with that.</summary>
    public IEnumerator DelayActionRoutine(Action? action, float delay)
    {
        yield return Yielders.Get(delay);
        action?.Invoke();
    }

    public void RunActionSequence(Queue<Action>? actionQueue)
    {
        if (actionQueue != null && actionQueue.TryDequeue(out Action? next)) next();
    }
}
