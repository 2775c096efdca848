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

    public Routine DelayAction(OvsDownloadCompletionHandler? handler, float delay) => Run(DelayActionRoutine(handler, delay));

    /// <summary>For the caller to run on a component of its own: it ends with that.</summary>
    public IEnumerator DelayActionRoutine(Action? action, float delay)
    {
        yield return Yielders.Get(delay);
        if (action?.Target is not Component { IsDestroyed: true }) action?.Invoke();
    }

    public IEnumerator DelayActionRoutine(OvsDownloadCompletionHandler? handler, float delay)
    {
        yield return Yielders.Get(delay);
        handler?.Invoke("", true);
    }

    public IEnumerator DelayDeactivateRoutine(SceneObject target, float delay)
    {
        yield return Yielders.Get(delay);
        if (target.Exists()) target.Active = false;
    }

    /// <summary>Adds the steps to the script and starts it.</summary>
    public void CompileAndRunActions(Queue<Action> actionQueue, params Action[] actions) => Pending.Note();

    /// <summary>A script that can be stopped by its name.</summary>
    public void CompileAndRunActions(string queueName, Queue<Action> actionQueue, params Action[] actions) => Pending.Note();

    public void RunActionSequence(Queue<Action>? actionQueue) => Pending.Note();
    public void RunActionSequence(Queue<Action> actionQueue, string queueName) => Pending.Note();
    public void StopActionQueue(string actionQueueName) => Pending.Note();

    public void MoveToAction(Queue<Action>? actionQueue, SceneObject target, Vector2 position, float time,
        Ease easeType = Ease.Linear, bool isLocal = false) => Pending.Note();

    public void MoveByAction(Queue<Action>? actionQueue, SceneObject target, Vector2 amount, float time,
        Ease easeType = Ease.Linear) => Pending.Note();

    /// <summary>Adds to the scale; it is no factor.</summary>
    public void ScaleByAction(Queue<Action>? actionQueue, SceneObject target, Vector2 scale, float time,
        Ease easeType = Ease.Linear) => Pending.Note();

    public void ScaleToAction(Queue<Action>? actionQueue, SceneObject target, Vector2 scale, float time,
        Ease easeType = Ease.Linear) => Pending.Note();

    public void DestroyAction(Queue<Action>? actionQueue, SceneObject target) => Pending.Note();
    public void DeactivateAction(Queue<Action>? actionQueue, SceneObject target) => Pending.Note();
    public void RunActionSequenceAction(Queue<Action>? actionQueue, Action action) => Pending.Note();
    public void RunAction(Queue<Action>? actionQueue, Action action) => Pending.Note();
}
