using System.Collections.Concurrent;

namespace Orvane.Game.Engine.Core;

/// <summary>The way from the game's main thread to a worker and back.</summary>
public sealed class ThreadHelper : SingletonManager<ThreadHelper>, IOutlivesPlayer
{
    private static readonly PerRun<ConcurrentQueue<Action>> _executionQueue = new(() => new());
    private static readonly AsyncLocal<bool> isOnWorker = new();

    /// <summary>Whoever asks runs on a worker, where no object of the game may change.</summary>
    public static bool IsOnWorker => isOnWorker.Value;

    /// <summary>
    /// May be called from any thread. The actions run in their order,
    /// once a frame; what they send themselves still runs in that frame.
    /// </summary>
    public static void SendToMainThread(Action action)
    {
        _executionQueue.Value.Enqueue(action);
        GameRun.Current.MainThread.Post(Drain);
    }

    /// <summary>Runs the action on a worker and returns at once. An error that the action lets out is logged.</summary>
    public static void InvokeActionAsync(Action action)
    {
        GameRun run = GameRun.Current;
        // A manager comes into being with its first use, and that must not be on a worker. All work may need these.
        _ = (SharedManager.Instance, Configuration.Instance, LocalizationManager.Instance);
        IDisposable? entry = null;
        Task work = new(Work);
        entry = run.UnderWay.Add(work);
        // Not before: it may be over at once, and then takes itself off the list.
        work.Start(TaskScheduler.Default);

        void Work()
        {
            isOnWorker.Value = true;
            try
            {
                action();
            }
            catch (Exception error)
            {
                run.MainThread.Post(() => run.Log.Error(error));
            }
            run.MainThread.Post(() => entry?.Dispose());
        }
    }

    private static void Drain()
    {
        while (_executionQueue.Value.TryDequeue(out Action? action)) action();
    }
}
