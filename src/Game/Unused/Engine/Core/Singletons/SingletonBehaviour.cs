namespace Orvane.Game.Engine.Core.Singletons;

/// <summary>What a template makes and what exists once: the first to wake counts, and every later one goes with its object.</summary>
public abstract class SingletonBehaviour<T> : Component where T : SingletonBehaviour<T>
{
    private static readonly PerRun<T?> _instance = new();

    public bool doKeepAcrossLoads = true;

    /// <summary>Null before one has woken; it is neither looked for nor made.</summary>
    public static T? Instance => _instance.Value.Exists() ? _instance.Value : null;

    protected virtual void SingletonWake() { }

    protected sealed override void Awake()
    {
        if (Instance != null)
        {
            Object.Destroy();
            return;
        }
        _instance.Value = (T)this;
        if (doKeepAcrossLoads) Stage.Scenes.Keep(Object);
        SingletonWake();
    }
}
