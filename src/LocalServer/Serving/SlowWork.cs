using Orvane.Model.Rules.Requests;

namespace Orvane.LocalServer;

/// <summary>What an answer leaves to a worker, and what is to be done with the result. See <see cref="Player.Later"/>.</summary>
internal sealed class SlowWork(Lookups rules, Func<object?> work, Func<World, object?, object> book)
{
    /// <summary>How much slow work runs at once. More would only take the time from those who play.</summary>
    public static readonly int Most = Math.Max(1, Environment.ProcessorCount / 2);

    private static readonly SemaphoreSlim places = new(Most);

    /// <summary>What the asker's changes were until then.</summary>
    public ChangeSpan? Begun { get; set; }

    public object Book(World world, object? result) => book(world, result);

    /// <summary>Does the work beside everything else.</summary>
    public async Task<object?> Do(CancellationToken end)
    {
        await places.WaitAsync(end).ConfigureAwait(false);
        try
        {
            return await Task.Factory.StartNew(() =>
            {
                Lookups.Current = rules;
                return work();
            }, end, TaskCreationOptions.LongRunning, TaskScheduler.Default).ConfigureAwait(false);
        }
        finally
        {
            places.Release();
        }
    }
}
