namespace Orvane.Game.Engine.Core.Handlers;

/// <summary>
/// A callback bound to the object that asked. It is delivered at most once, and never after its owner was destroyed or
/// after <see cref="Invalidate"/>.
/// </summary>
public class CompletionHandler
{
    public enum State { Waiting, Invalidated, Completed }

    private Action? _completionAction;

    public CompletionHandler() { }

    public CompletionHandler(SceneObject? owner, Action? completionAction)
    {
        AttachedSceneObject = owner;
        _completionAction = completionAction;
    }

    /// <summary>The callback is only delivered while all owners are still there.</summary>
    protected CompletionHandler(List<SceneObject?> owners) => AttachedSceneObjects = owners;

    public State CurrentState { get; private set; }
    public SceneObject? AttachedSceneObject { get; private set; }
    public List<SceneObject?>? AttachedSceneObjects { get; private set; }

    protected virtual bool IsOwnerAlive => AttachedSceneObjects?.TrueForAll(static owner => owner.Exists()) ?? AttachedSceneObject.Exists();

    public virtual void Invoke() => Deliver(_completionAction, static action => action());

    public virtual void Invalidate()
    {
        if (CurrentState != State.Completed) CurrentState = State.Invalidated;
        _completionAction = null;
        AttachedSceneObject = null;
        // The list is the caller's, and it counts on finding it empty.
        AttachedSceneObjects?.Clear();
        AttachedSceneObjects = null;
    }

    protected void Deliver<TAction>(TAction? action, Action<TAction> call) where TAction : Delegate
    {
        try
        {
            if (CurrentState != State.Waiting || action == null || !IsOwnerAlive) return;
            // Completed first: an Invoke from inside the callback delivers nothing.
            CurrentState = State.Completed;
            call(action);
        }
        finally
        {
            // Also after a failing callback, which must not leave a live handler behind.
            Invalidate();
        }
    }
}
