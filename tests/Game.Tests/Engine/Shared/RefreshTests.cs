/*
 * Checks when a daily refresh comes due: a caller that doesn't take it leaves it due, taking it
 * uses it up until the next day, and the day turns by server time.
 */
namespace Orvane.Game.Tests.Engine.Shared;

public sealed class RefreshTests
{
    [Fact]
    public void What_is_fetched_daily_is_due_once_a_day_and_asked_for_until_somebody_takes_it()
    {
        Bench bench = Benches.With();
        bool Due(bool isTaken = true) => RefreshDateHelper.ShouldRefresh("LiveOpsRefresh", 0, 0, () => isTaken);

        Assert.Equal([false, true, false], [Due(false), Due(), Due()]);
        bench.Clock.Move(TimeSpan.FromHours(12) + TimeSpan.FromSeconds(1));
        Assert.Equal([true, false], [Due(), Due()]);

        // The device's clock is ten minutes fast.
        GameHooks.Current.User.serverTimeDiff = TimeSpan.FromMinutes(-10);
        // By the corrected time the day is still ten minutes short, so the second move decides.
        bench.Clock.Move(TimeSpan.FromDays(1));
        Assert.False(Due());
        bench.Clock.Move(TimeSpan.FromMinutes(10));
        Assert.True(Due());
    }
}
