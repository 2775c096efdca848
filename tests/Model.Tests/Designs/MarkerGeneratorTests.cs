/*
 * Checks how a marker generator finds the last and the next date on which markers are due, counted
 * from its start and not from its last update.
 */
using Orvane.Model.Designs.Galaxy;

namespace Orvane.Model.Tests.Designs;

public sealed class MarkerGeneratorTests
{
    private static readonly DateTime start = new(2030, 1, 1, 10, 0, 0);

    [Fact]
    public void Markers_are_due_by_whole_intervals_from_the_start()
    {
        // Of 9015.5 seconds, 7200 are two whole hours; the remaining 1815.5 do not count. So the
        // last date is 12:00 and the next 13:00.
        StarSystemMarkerGenerator generator = new()
            { StartDate = start, GenerationInterval = 3600, LastUpdateTime = start.AddSeconds(9015.5) };
        Assert.Equal(start.AddHours(2), generator.LastUpdateIntervalDate);
        Assert.Equal(start.AddHours(3), generator.NextUpdateIntervalDate);
    }

    /// <summary>
    /// An interval that is not set is 0, and the next date is then one that never comes.
    /// </summary>
    [Fact]
    public void Without_an_interval_none_are_ever_due() =>
        Assert.Equal(DateTime.MaxValue, new StarSystemMarkerGenerator { LastUpdateTime = start }.NextUpdateIntervalDate);
}
