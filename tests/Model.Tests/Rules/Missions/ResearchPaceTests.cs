/*
 * Checks when a research ends if a day with a boost of 20 percent falls into its time, and what
 * shortening it does. Work is counted at normal pace outside the day and at 1.2 times that pace
 * within it.
 */
using Orvane.Model.Designs.Missions;
using Orvane.Model.Designs.Research;
using Orvane.Model.Records.Missions;
using Orvane.Model.Records.Progress;
using Orvane.Model.Rules.Missions;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Tests.Rules.Missions;

public sealed class ResearchPaceTests
{
    private const int ClearHeads = 4;

    private static readonly DateTime midnight = new(2026, 3, 4, 0, 0, 0, DateTimeKind.Utc);

    /// <summary>The lucky day has 24 hours, in which 28.8 hours of work are done.</summary>
    [Theory]
    [InlineData(-10, 5, -5)]
    [InlineData(-10, 22, 10)]
    [InlineData(6, 12, 16)]
    [InlineData(23, 12, 34.8)]
    [InlineData(-10, 48, 33.2)]
    [InlineData(30, 4, 34)]
    public void Work_is_done_faster_while_the_lucky_day_lasts(double beginHour, double hours, double endHour)
    {
        new TestWorld().With(ClearHeads, new SituationDesign { ChangeType = ChangeType.ResearchBoost, ChangeArgumentString = "20" });
        Situation[] lucky = [new() { SituationDesignId = ClearHeads, FromDate = midnight, EndDate = midnight.AddDays(1) }];
        Assert.Equal(midnight.AddHours(endHour), ResearchPace.EndOf(midnight.AddHours(beginHour), hours * 3600, lucky),
            TimeSpan.FromSeconds(1));
    }

    [Theory]
    [InlineData(-2)]
    [InlineData(0.5)]
    [InlineData(23)]
    public void What_takes_an_hour_off_a_research_takes_an_hour_off_whatever_the_day(double beginHour)
    {
        const int Study = 9;
        TestWorld world = new TestWorld()
            .With(ClearHeads, new SituationDesign { ChangeType = ChangeType.ResearchBoost, ChangeArgumentString = "20" })
            .With(Study, new ResearchDesign { ResearchTime = 10 * 3600 })
            .With(1, new Situation { SituationDesignId = ClearHeads, FromDate = midnight, EndDate = midnight.AddDays(1) });
        OvResearch research = new() { ResearchDesignId = Study, ResearchStartDate = midnight.AddHours(beginHour) };
        // Read before Hurry moves it, to have something to compare with.
        DateTime end = research.ResearchEndDate;
        // However fast it is, nothing of it is done when it begins.
        world.Now = research.ResearchStartDate;
        Assert.Equal(research.ResearchTimeRemaining, research.Duration);
        // The hour comes off the clock, not off the work: within the lucky day it stands for 1.2
        // hours of work, after it for one. Begun at 23, the research ends after that day; begun at
        // -2, within it.
        research.Hurry(3600);
        Assert.Equal(end.AddHours(-1), research.ResearchEndDate, TimeSpan.FromSeconds(1));
    }
}
