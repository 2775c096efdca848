namespace Orvane.Runtime;

/// <summary>
/// What the game waits for over several frames: requests, big tables read on a worker. A test lets it be done before game
/// time goes on, so that nothing depends on how fast the machine is.
/// <code>
/// using IDisposable entry = GameRun.Current.UnderWay.Add(sending);
/// yield return Wait.End(sending);
/// </code>
/// </summary>
public sealed class UnderWay
{
    private readonly Lock changing = new();
    private readonly List<Entry> entries = [];

    public bool IsEmpty
    {
        get { lock (changing) return entries.Count == 0; }
    }

    /// <summary>How many tasks aren't done yet.</summary>
    public int Unanswered
    {
        get { lock (changing) return entries.Count(static entry => !entry.Task.IsCompleted); }
    }

    /// <summary>
    /// The entry stays until the game has dealt with the result and disposes of it. The task may not need the main thread.
    /// </summary>
    public IDisposable Add(Task task)
    {
        Entry entry = new(this, task);
        lock (changing) entries.Add(entry);
        return entry;
    }

    /// <summary>Blocks until all tasks are done, well or badly; false when they take too long.</summary>
    public bool Wait(TimeSpan longest)
    {
        if (IsEmpty) return true;
        Task[] tasks;
        lock (changing) tasks = [.. entries.Select(entry => entry.Task)];
        return tasks.All(task => task.IsCompleted) || ((IAsyncResult)Task.WhenAll(tasks)).AsyncWaitHandle.WaitOne(longest);
    }

    private sealed class Entry(UnderWay owner, Task task) : IDisposable
    {
        public Task Task => task;

        public void Dispose()
        {
            lock (owner.changing) owner.entries.Remove(this);
        }
    }
}
