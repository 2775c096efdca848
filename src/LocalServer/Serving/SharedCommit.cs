using System.Diagnostics;
using Orvane.Model.Records.Social;

namespace Orvane.LocalServer;

/// <summary>Answers that reach the disk together, which takes as long for many as for one. Nobody hears of them before.</summary>
internal sealed class SharedCommit
{
    private static readonly TimeSpan longest = TimeSpan.FromMilliseconds(10);

    private readonly TaskCompletionSource kept = new(TaskCreationOptions.RunContinuationsAsynchronously);
    private readonly List<(World World, string Channel, OvMessage Message)> pushed = [];
    private long begin;

    /// <summary>Somebody has waited for the commit long enough.</summary>
    public bool IsDue => begin != 0 && Stopwatch.GetElapsedTime(begin) > longest;

    /// <summary>Ends when all of them are on the disk, or fails when none is.</summary>
    public Task Join(World world)
    {
        if (begin == 0) begin = Stopwatch.GetTimestamp();
        pushed.AddRange(world.Pushed.Select(notice => (world, notice.Channel, notice.Message)));
        return kept.Task;
    }

    public void Succeed(Hub hub)
    {
        try
        {
            foreach ((World world, string channel, OvMessage message) in pushed)
                hub.Send(channel, message, player => world.ChangesWith(message, player));
        }
        finally
        {
            kept.SetResult();
        }
    }

    public void Fail(Exception reason) => kept.SetException(reason);
}
