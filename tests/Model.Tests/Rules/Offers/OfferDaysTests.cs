using Orvane.Model.Rules.Offers;

namespace Orvane.Model.Tests.Rules.Offers;

public sealed class OfferDaysTests
{
    private static readonly DateTime from = new(2030, 1, 1);

    [Theory]
    [InlineData(0, 0, true)]
    [InlineData(5.5, 0, true)]
    [InlineData(6.9, 3, true)]
    [InlineData(7, 3, false)]
    [InlineData(8.9, 3, false)]
    public void Some_prizes_come_every_few_days(double day, int everyXDays, bool isThere) =>
        Assert.Equal(isThere, OfferDays.Include(from, from.AddDays(day), everyXDays));

    [Theory]
    [InlineData(10, 7, 2, false)]
    [InlineData(13, 7, 2, false)]
    [InlineData(14, 7, 2, true)]
    [InlineData(15.9, 7, 2, true)]
    [InlineData(3, 1, 1, true)]
    [InlineData(3, 0, 1, false)]
    public void Offers_open_at_the_start_of_each_cycle(double day, int cycle, int openDays, bool isOpen) =>
        Assert.Equal(isOpen, OfferDays.Open(from, from.AddDays(day), cycle, openDays));

    [Theory]
    [InlineData(8.25, 30, 0.75)]
    [InlineData(8.25, 8.5, 0.25)]
    [InlineData(10, 30, 0)]
    [InlineData(31, 30, 0)]
    public void A_countdown_ends_with_the_cycle_or_the_offer(double day, double end, double left) =>
        Assert.Equal(left * 86400, OfferDays.TimeLeft(from, from.AddDays(end), from.AddDays(day), 7, 2), 3);

    [Fact]
    public void The_very_first_and_last_moment_are_outside()
    {
        DateTime to = from.AddDays(1);
        Assert.Equal([false, true, false], new[] { from, from.AddSeconds(1), to }.Select(now => OfferDays.AreRunning(from, to, now)));
    }
}
