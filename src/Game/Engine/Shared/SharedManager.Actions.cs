using System.Collections;

namespace Orvane.Game.Engine.Shared;

/// <summary>
/// Delayed actions, and short scripts of visual steps. A script is a queue of actions that belongs to its caller; each
/// step runs the next one when it ends.
/// </summary>
public sealed partial class SharedManager
{
    private readonly Dictionary<string, Queue<Action>> actionQueues = [];

    /// <summary>Runs an action later, whatever becomes of the asking object.</summary>
    public Routine DelayAction(Action? action, float delay) => Run(DelayActionRoutine(action, delay));

    /// <summary>To be run on a component of the caller's: it ends with that.</summary>
    public IEnumerator DelayActionRoutine(Action? action, float delay)
    {
        yield return Yielders.Get(delay);
        if (action?.Target is not Component { IsDestroyed: true }) action?.Invoke();
    }

    /// <summary>Adds the steps to the script and starts it.</summary>
    public void CompileAndRunActions(Queue<Action> actionQueue, params Action[] actions) => CompileAndRunActions("", actionQueue, actions);

    /// <summary>A script that can be stopped by its name. Only one of a name runs at a time.</summary>
    public void CompileAndRunActions(string queueName, Queue<Action> actionQueue, params Action[] actions)
    {
        foreach (Action action in actions) actionQueue.Enqueue(action);
        if (queueName.Length > 0)
        {
            if (actionQueues.TryGetValue(queueName, out Queue<Action>? known) && known.Count > 0)
                throw new InvalidOperationException($"The script '{queueName}' runs already.");
            actionQueues[queueName] = actionQueue;
        }
        RunActionSequence(actionQueue, queueName);
    }

    public void RunActionSequence(Queue<Action>? actionQueue)
    {
        if (actionQueue != null && actionQueue.TryDequeue(out Action? next)) next();
    }

    public void RunActionSequence(Queue<Action> actionQueue, string queueName)
    {
        RunActionSequence(actionQueue);
        if (actionQueue.Count == 0) actionQueues.Remove(queueName);
    }

    /// <summary>Ends the script after the step that is under way.</summary>
    public void StopActionQueue(string actionQueueName)
    {
        if (actionQueues.Remove(actionQueueName, out Queue<Action>? known)) known.Clear();
    }

    public void MoveToAction(Queue<Action>? actionQueue, SceneObject target, Vector2 position, float time,
        Ease easeType = Ease.Linear, bool isLocal = false) =>
        GoOnAfter(isLocal ? target.Move(position, time) : target.MoveInWorld(position, time), easeType, time, actionQueue);

    public void MoveByAction(Queue<Action>? actionQueue, SceneObject target, Vector2 amount, float time,
        Ease easeType = Ease.Linear) => MoveToAction(actionQueue, target, target.Box.WorldPosition + amount, time, easeType);

    /// <summary>Adds to the scale; it is no factor.</summary>
    public void ScaleByAction(Queue<Action>? actionQueue, SceneObject target, Vector2 scale, float time,
        Ease easeType = Ease.Linear) => ScaleToAction(actionQueue, target, target.Box.Scale + scale, time, easeType);

    public void ScaleToAction(Queue<Action>? actionQueue, SceneObject target, Vector2 scale, float time,
        Ease easeType = Ease.Linear) => GoOnAfter(target.Grow(scale, time), easeType, time, actionQueue);

    public void RunAction(Queue<Action>? actionQueue, Action? action)
    {
        action?.Invoke();
        RunActionSequence(actionQueue);
    }

    /// <summary>A movement ends with its object, but the script goes on in its time.</summary>
    private void GoOnAfter(Tween step, Ease ease, float time, Queue<Action>? actionQueue)
    {
        step.With(ease);
        Stage.Tweens.Value(step.Owner, 0f, 1f, time, static _ => { }).Then(() => RunActionSequence(actionQueue));
    }
}
