namespace Orvane.Game.Engine.Core.Singletons;

/// <summary>
/// Finds or creates the one component of its type and keeps it across scene loads. A persistent one that was destroyed
/// does not come back in the same game.
/// </summary>
internal sealed class SingletonSlot<T> where T : Component, new()
{
    private readonly Lock finding = new();
    private T? instance;
    private bool wasDestroyed, destroysStrays, keepsAcrossLoads;

    public bool HasInstance => instance.Exists();

    /// <summary>Adopted is told of an instance that stood in the scene already.</summary>
    public T? Get(Action<T>? adopted)
    {
        if (wasDestroyed && !ComesBack()) return null;
        wasDestroyed = false;
        lock (finding) return instance.Exists() ? instance : instance = FindOrCreate(adopted);
    }

    /// <summary>False when the getter itself is clearing away strays.</summary>
    public bool Destroyed()
    {
        if (destroysStrays) return false;
        OvsDebug.Log("singleton being destroyed");
        return wasDestroyed = true;
    }

    private bool ComesBack()
    {
        if (keepsAcrossLoads)
        {
            OvsDebug.LogWarning($"[Singleton] Instance '{typeof(T).FullName}' already destroyed on application quit."
                + " Won't create again - returning null.");
            return false;
        }
        destroysStrays = true;
        OvsDebug.LogWarning($"Destroying existing instances of {typeof(T).FullName}");
        foreach (T stray in GameRun.Current.Stage.FindAll<T>().ToArray()) stray.Destroy();
        destroysStrays = false;
        return true;
    }

    private T FindOrCreate(Action<T>? adopted)
    {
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
        keepsAcrossLoads = true;
        if (!isNew) adopted?.Invoke(single);
        return single;
    }
}
