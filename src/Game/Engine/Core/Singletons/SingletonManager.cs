namespace Orvane.Game.Engine.Core.Singletons;

/// <summary>The base of every manager that lives as long as the game, reached as <see cref="Instance"/>.</summary>
public abstract class SingletonManager<T> : SimpleManager where T : SingletonManager<T>, new()
{
    private static readonly PerRun<SingletonSlot<T>> slot = new(() => new());

    /// <summary>The one instance, made on first use. While the game shuts down it can be none.</summary>
    public static T Instance => slot.Value.Get(static manager => manager.OnExist())!;

    public static bool HasInstance => slot.Value.HasInstance;

    /// <summary>Ends this instance with all that it knows and has asked for. The next use makes a new one.</summary>
    public sealed override void Retire()
    {
        slot.Value.Release();
        // Hidden, it is no longer found, although it goes with the end of the frame.
        Object.Active = false;
        Object.Destroy();
    }

    /// <summary>Runs on an instance that already stood in the scene, never on a created one.</summary>
    protected virtual void OnExist() { }

    protected override void OnDestroy()
    {
        slot.Value.Forget(this);
        onDestroySingleton();
    }

    protected virtual void onDestroySingleton() { }
}
