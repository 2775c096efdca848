using Orvane.Game.Competition.Tournaments;

namespace Orvane.Game.Tests.Competition.Tournaments;

public sealed class TimelineTests
{
    /// <summary>June has nine days of preseason, and each phase a quarter of the line.</summary>
    [Theory]
    [InlineData(1, 1 / 9.0)]
    [InlineData(2, 1 / 9.0)]
    [InlineData(10, 1)]
    [InlineData(21, 2 + 4 / 7.0)]
    [InlineData(30, 3 + 6 / 7.0)]
    public void Each_phase_has_its_part_of_the_line(int day, double quarters) =>
        Assert.Equal(quarters / 4, TournamentTimeline.ShareAt(new(2026, 6, day), 7), 4);
}
