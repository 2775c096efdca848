using Orvane.Model.Designs.Missions;
using Orvane.Model.Designs.Rooms;
using Orvane.Model.Records.Missions;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules.Ships;
using Orvane.Model.Shared.Enums;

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

    /// <summary>The rock is rich for one day, and the drill brings up 100 an hour.</summary>
    [Theory]
    [InlineData(-2, 0, null, 200)]
    [InlineData(-2, 2, null, 450)]
    [InlineData(20, 24, null, 500)]
    [InlineData(20, 26, null, 700)] // fetched the next morning
    [InlineData(24, 26, null, 200)]
    [InlineData(1, 23, null, 2000)] // no more than it holds
    [InlineData(20, 26, 28, 1400)] // a boost doubles all of it
    [InlineData(20, 26, 25, 700)] // one that has ended nothing
    public void A_drill_brings_up_more_of_what_it_has_dug_in_rich_rock(int beginHour, int hour, int? boostEndHour, int amount)
    {
        const int Drill = 1, RichVein = 2;
        new TestWorld
            {
                User = new() { BoostEndDate = boostEndHour is { } end ? now.AddHours(end) : default },
                Settings = new() { BoostMultiplier = 2 },
            }
            .With(Drill, new RoomDesign { ManufactureType = ItemType.Mineral, ManufactureRate = 1 / 36f, ManufactureCapacity = 2000 })
            .With(RichVein, new SituationDesign { ChangeType = ChangeType.MiningBoost, ChangeArgumentString = "25" })
            .With(1, new Situation { SituationDesignId = RichVein, RemainingCount = 1, FromDate = now, EndDate = now.AddDays(1) });
        Assert.Equal(amount,
            Production.Waiting(new OvRoom { RoomDesignId = Drill, ManufactureStartDate = now.AddHours(beginHour) }, now.AddHours(hour)));
    }

    [Fact]
    public void A_room_that_makes_nothing_is_never_full()
    {
        Assert.Equal(now.AddSeconds(20), Production.FullDate(now, 0.5f, 10));
        Assert.Equal(DateTime.MaxValue, Production.FullDate(now, 0, 10));
        Assert.Equal(DateTime.MaxValue, Production.FullDate(now, 1e-9f, int.MaxValue));
    }
}
