namespace Orvane.Game.Engine.Layer.Handlers;

/// <summary>Hands one value to its owner, or to a group of owners that must all still be there.</summary>
public sealed class TypedActionCompletionHandler<T> : CompletionHandler
{
    private Action<T?>? completionAction;
    private bool usingGroupAttachObjects;

    public TypedActionCompletionHandler() { }

    public TypedActionCompletionHandler(SceneObject? owner, Action<T?>? completionAction)
        : base(owner, null) => this.completionAction = completionAction;

    public TypedActionCompletionHandler(List<SceneObject?> owners, Action<T?>? completionAction)
    {
        AttachedSceneObjects = owners;
        this.completionAction = completionAction;
        usingGroupAttachObjects = true;
    }

    protected override bool IsOwnerAlive =>
        usingGroupAttachObjects ? AttachedSceneObjects!.TrueForAll(static owner => owner.Exists()) : base.IsOwnerAlive;

    public override void Invoke() => Invoke(default);

    public void Invoke(T? theObject) => Deliver(completionAction, action => action(theObject));

    public override void Invalidate()
    {
        base.Invalidate();
        completionAction = null;
        if (!usingGroupAttachObjects) return;
        // The list is the caller's, and it counts on finding it empty.
        AttachedSceneObjects?.Clear();
        AttachedSceneObjects = null;
        usingGroupAttachObjects = false;
    }
}
