using System.Collections.Concurrent;

namespace Orvane.Runtime;

/// <summary>
/// Work that other threads hand to the game's main thread; awaits that began there come back through it too.
/// What is posted while the queue runs waits for the next frame.
/// </summary>
public sealed class MainThreadQueue : SynchronizationContext
{
    private readonly GameRun run;
    private readonly ConcurrentQueue<Action> actions = new();

    internal MainThreadQueue(GameRun run) => this.run = run;

    public void Post(Action action) => actions.Enqueue(action);

    public override void Post(SendOrPostCallback callback, object? state) => Post(() => callback(state));

    internal void Run()
    {
        for (int left = actions.Count; left > 0 && actions.TryDequeue(out Action? action); left--)
        {
            try
            {
                action();
            }
            catch (Exception error) when (run.Stage.Handles(error)) { }
        }
    }
}
