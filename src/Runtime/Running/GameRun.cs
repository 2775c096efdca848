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

    /// <summary>Made once: a quiet frame allocates nothing.</summary>
    private static readonly ContextCallback frame = static state =>
    {
        GameRun run = (GameRun)state!;
        run.Enter();
        run.Stage.Tick(run.frameSeconds, run.isFrameSeen);
    };

    private readonly Lock growing = new();
    private volatile object?[] values = new object?[256];
    private int mainThread = Environment.CurrentManagedThreadId;
    private float frameSeconds;
    private bool isFrameSeen;

    public GameRun(Platform platform, params Assembly[] componentSources)
    {
        current.Value = this;
        MainThread = new MainThreadQueue(this);
        Log = new Log(this);
        Stage = new Stage(this, platform, componentSources);
    }

    public static GameRun Current => current.Value
        ?? throw new InvalidOperationException("No game runs here. Code outside a frame enters one with GameRun.Do.");

    public Stage Stage { get; }
    public Log Log { get; }
    public MainThreadQueue MainThread { get; }
    public UnderWay UnderWay { get; } = new();

    /// <summary>The device's clock. A test brings one that it moves, and hands the same to the server.</summary>
    public TimeProvider Time { get; init; } = TimeProvider.System;

    /// <summary>
    /// Makes current what else the game's code reads as if it were static. It is called whenever that code begins to run.
    /// </summary>
    public Action? Entering
    {
        get;
        init
        {
            field = value;
            value?.Invoke();
        }
    }

    /// <summary>Scene objects belong to the thread that runs the frames; workers may not touch them.</summary>
    public bool IsOnMainThread => mainThread == Environment.CurrentManagedThreadId;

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
    /// <param name="isSeen">
    /// Without it nothing is laid out or drawn: places and draw list stay those of the last frame that somebody looked at.
    /// </param>
    public void Tick(float seconds, bool isSeen = true)
    {
        frameSeconds = seconds;
        isFrameSeen = isSeen;
        ExecutionContext.Run(ExecutionContext.Capture()!, frame, this);
    }

    /// <summary>
    /// Runs code as part of this game: statics are this game's, and awaits come back to its main thread. Afterwards all that is
    /// current is as it was before.
    /// </summary>
    public void Do(Action action) => ExecutionContext.Run(ExecutionContext.Capture()!, _ =>
    {
        Enter();
        action();
    }, null);

    private void Enter()
    {
        current.Value = this;
        Entering?.Invoke();
        mainThread = Environment.CurrentManagedThreadId;
        SynchronizationContext.SetSynchronizationContext(MainThread);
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
            if (owner.Slot >= values.Length)
            {
                object?[] longer = values;
                Array.Resize(ref longer, Math.Max(owner.Slot + 1, longer.Length * 2));
                values = longer;
            }
            // A worker may have come first.
            if (values[owner.Slot] is { } known) return (PerRun<T>.Cell)known;
            // What the initial value needs may make other cells, for which the table may grow again.
            PerRun<T>.Cell cell = new(owner.Initial);
            values[owner.Slot] = cell;
            return cell;
        }
    }
}
