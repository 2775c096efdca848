using System.Reflection;

namespace Orvane.Runtime;

/// <summary>
/// One running game. Everything that lives as long as the game hangs here: the stage, and every value that the game's
/// code reads as a static. It is current for its own calls, also after an await and on workers, so several games can
/// run side by side in one process.
/// </summary>
public sealed class GameRun
{
    private static readonly AsyncLocal<GameRun?> current = new();
    private readonly Lock growing = new();
    private volatile object?[] values = new object?[256];

    public GameRun(Platform platform, params Assembly[] componentSources)
    {
        current.Value = this;
        MainThread = new MainThreadQueue(this);
        Log = new Log(this);
        Stage = new Stage(this, platform, componentSources);
    }

    public static GameRun Current => current.Value
        ?? throw new InvalidOperationException("No game runs here. Code outside a frame enters one with GameRun.Do.");

    public static bool IsRunning => current.Value != null;

    public Stage Stage { get; }
    public Log Log { get; }
    public MainThreadQueue MainThread { get; }
    public UnderWay UnderWay { get; } = new();

    /// <summary>The device's clock. A test brings one that it moves, and hands the same to the server.</summary>
    public TimeProvider Time { get; init; } = TimeProvider.System;

    /// <summary>Makes current what else the game's code reads as if it were static. It is called whenever that code begins to run.</summary>
    public Action? Entering
    {
        get;
        init
        {
            field = value;
            value?.Invoke();
        }
    }

    /// <summary>The game has asked to be closed; the back end does that after the frame.</summary>
    public bool IsEnding { get; private set; }

    public void End() => IsEnding = true;

    /// <summary>Ends all objects, the lasting ones last, so that each can put away what it holds.</summary>
    public void Close() => Do(() =>
    {
        foreach (SceneObject scene in Stage.Scenes.Loaded.Reverse()) scene.Destroy();
        Stage.Lifecycle.DestroyCondemned();
    });

    /// <summary>One frame of this game, from whatever thread owns its window.</summary>
    public void Tick(float seconds)
    {
        using Stay stay = Enter();
        Stage.Tick(seconds);
    }

    /// <summary>Runs code as part of this game: statics are this game's, and awaits come back to its main thread.</summary>
    public void Do(Action action)
    {
        using Stay stay = Enter();
        action();
    }

    private Stay Enter()
    {
        current.Value = this;
        Entering?.Invoke();
        Stay stay = new(SynchronizationContext.Current);
        SynchronizationContext.SetSynchronizationContext(MainThread);
        return stay;
    }

    /// <summary>The cell that holds one static value for this game; made on first use.</summary>
    internal PerRun<T>.Cell CellOf<T>(PerRun<T> owner)
    {
        int slot = owner.Slot;
        return slot < values.Length && values[slot] is { } cell ? (PerRun<T>.Cell)cell : AddCell(owner);
    }

    private PerRun<T>.Cell AddCell<T>(PerRun<T> owner)
    {
        lock (growing)
        {
            object?[] known = values;
            if (owner.Slot >= known.Length) Array.Resize(ref known, Math.Max(owner.Slot + 1, known.Length * 2));
            // A worker may have come first.
            PerRun<T>.Cell cell = (PerRun<T>.Cell)(known[owner.Slot] ??= new PerRun<T>.Cell(owner.Initial));
            values = known;
            return cell;
        }
    }

    /// <summary>At its end, awaits of this thread come back to where they did before.</summary>
    private readonly struct Stay(SynchronizationContext? before) : IDisposable
    {
        public void Dispose() => SynchronizationContext.SetSynchronizationContext(before);
    }
}
