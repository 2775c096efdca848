using Orvane.Model.Rules.Ships;

namespace Orvane.Model.Tests.Rules.Ships;

public sealed class ProductionTests
{
    private static readonly DateTime now = new(2030, 1, 1);

    [Theory]
    [InlineData(0.5f, 9, null, 4)]
    [InlineData(0.5f, 9, -60, 8)] // a boost that runs doubles whole units
    [InlineData(1f, 40, 30, 40)] // one that ended 30 seconds ago counts no more
    [InlineData(1f, 1000, null, 500)] // full
    [InlineData(1f, -5, null, 0)] // not begun
    [InlineData(100f, 440_000_000, -60, 500)] // since the year 2016
    public void A_room_makes_whole_units_up_to_its_capacity(float rate, int seconds, int? boostEndedBefore, int amount) =>
        Assert.Equal(amount,
            Production.Amount(rate, 500, now.AddSeconds(-seconds), now, boostEndedBefore is { } ago ? now.AddSeconds(-ago) : default, 2));

    [Fact]
    public void A_room_that_makes_nothing_is_never_full()
    {
        Assert.Equal(now.AddSeconds(20), Production.FullDate(now, 0.5f, 10));
        Assert.Equal(DateTime.MaxValue, Production.FullDate(now, 0, 10));
        Assert.Equal(DateTime.MaxValue, Production.FullDate(now, 1e-9f, int.MaxValue));
    }
}
