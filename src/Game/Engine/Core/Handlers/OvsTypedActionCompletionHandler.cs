namespace Orvane.Game.Engine.Core.Handlers;

/// <summary>Hands one value to the object that asked for it, or to a group of objects.</summary>
public sealed class OvsTypedActionCompletionHandler<T> : CompletionHandler
{
    private Action<T?>? completionAction;

    public OvsTypedActionCompletionHandler() { }

    public OvsTypedActionCompletionHandler(SceneObject? owner, Action<T?>? completionAction)
        : base(owner, null) => this.completionAction = completionAction;

    public OvsTypedActionCompletionHandler(List<SceneObject?> owners, Action<T?>? completionAction)
        : base(owners) => this.completionAction = completionAction;

    public void Invoke(T? theObject) => Deliver(completionAction, action => action(theObject));

    public override void Invalidate()
    {
        base.Invalidate();
        completionAction = null;
    }
}
