namespace Orvane.Game.Engine.Core.Singletons;

/// <summary>One instance of a scene component that is no manager, found or made on first use.</summary>
public abstract class Singleton<T> : Component where T : Singleton<T>, new()
{
    private static readonly PerRun<SingletonSlot<T>> slot = new(() => new());

    /// <summary>Null while the game shuts down.</summary>
    public static T Instance => slot.Value.Get(static single =>
        OvsDebug.Log($"[Singleton] Using instance already created: {single.Object.Name}"))!;

    public static bool HasInstance => slot.Value.HasInstance;

    protected sealed override void OnDestroy()
    {
        slot.Value.Forget(this);
        onDestroySingleton();
    }

    protected virtual void onDestroySingleton() { }
}
