/*
 * Checks how ThreadHelper queues actions for the main thread and starts work on others. Queued
 * actions wait until the bench runs a frame; background work is waited for with Settle. Both
 * report into one list, which the tests compare at the end.
 */
namespace Orvane.Game.Tests.Engine.Core;

public sealed class ThreadHelperTests
{
    private const float Frame = 1 / 60f;
    private readonly Bench bench = Benches.With();
    private readonly List<string> done = [];

    [Fact]
    public void Actions_run_in_order_and_in_one_frame_with_those_that_they_send()
    {
        ThreadHelper.SendToMainThread(() =>
        {
            done.Add("first");
            ThreadHelper.SendToMainThread(() => done.Add("sent by the first"));
        });
        ThreadHelper.SendToMainThread(() => done.Add("second"));
        // Sending only queues, even from the main thread itself.
        Assert.Empty(done);
        bench.Run(Frame);
        // The action sent from within goes to the end of the queue, behind "second", but still
        // runs in the same frame.
        Assert.Equal(["first", "second", "sent by the first"], done);
    }

    [Fact]
    public void A_failing_action_loses_none_of_the_others()
    {
        List<Exception> errors = [];
        bench.Stage.OnError = errors.Add;
        ThreadHelper.SendToMainThread(() => throw new InvalidOperationException());
        ThreadHelper.SendToMainThread(() => done.Add("other"));
        // Two frames leave room for the other action to run in the frame after the failure.
        bench.Run(2 * Frame);
        Assert.Single(errors);
        Assert.Equal(["other"], done);
    }

    [Fact]
    public void Workers_belong_to_the_game_and_their_errors_are_logged()
    {
        int gameThread = Environment.CurrentManagedThreadId;
        // Inside the game, so that what follows the work comes back to its main thread.
        bench.Do(() =>
        {
            ThreadHelper.InvokeActionAsync(() =>
            {
                // If this failed, its exception would be logged as a further error and "back"
                // would be missing, so the asserts below would notice.
                Assert.NotEqual(gameThread, Environment.CurrentManagedThreadId);
                ThreadHelper.SendToMainThread(() => done.Add("back"));
            });
            ThreadHelper.InvokeActionAsync(() => throw new InvalidOperationException("too heavy"));
        });
        bench.Settle();
        Assert.Equal(["back"], done);
        // An exception on a worker does not reach the caller. It shows only as an error in the
        // log.
        Assert.Contains("too heavy", Assert.Single(bench.Log, line => line.Level == LogLevel.Error).Text);
    }
}
