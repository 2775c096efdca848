namespace Orvane.Game.Engine.Core.Singletons;

/// <summary>
/// Finds or creates the one component of its type and keeps it across scene loads. A persistent one that was destroyed
/// does not come back in the same game.
/// </summary>
internal sealed class SingletonSlot<T> where T : Component, new()
{
    private readonly Lock finding = new();
    private T? instance;
    private bool isGone;

    public bool HasInstance => instance.Exists();

    /// <summary>Adopted is told of an instance that stood in the scene already.</summary>
    public T? Get(Action<T>? adopted)
    {
        if (instance.Exists()) return instance;
        if (!isGone)
            lock (finding) return instance.Exists() ? instance : instance = FindOrCreate(adopted);
        OvsDebug.LogWarning($"[Singleton] Instance '{typeof(T).FullName}' already destroyed on application quit."
            + " Won't create again - returning null.");
        return null;
    }

    /// <summary>When a singleton goes with its scene, the next one takes its place.</summary>
    public void Forget(Component component)
    {
        OvsDebug.Log("singleton being destroyed");
        isGone |= component == instance && component.Object.Scene == component.Stage.Scenes.Lasting;
    }

    /// <summary>The instance is on its way out, and the next one may come.</summary>
    public void Release() => instance = null;

    private T FindOrCreate(Action<T>? adopted)
    {
        if (!GameRun.Current.IsOnMainThread)
            throw new InvalidOperationException($"{typeof(T).Name} is a part of the scene, so a worker cannot make it. Ask for it on the main thread first.");
        Stage stage = GameRun.Current.Stage;
        Found<T> found = stage.FindAll<T>();
        if (found.Count > 1)
        {
            SingletonDoubles.Report();
            return found[0];
        }
        bool isNew = found.Count == 0;
        T single = isNew ? stage.Create($"(singleton) {typeof(T).FullName}", stage.Scenes.Lasting).Add<T>() : found[0];
        stage.Scenes.Keep(single.Object);
        if (!isNew) adopted?.Invoke(single);
        return single;
    }
}
