using Orvane.Model.Rules.Competition;

namespace Orvane.Model.Tests.Rules;

public sealed class TournamentTests
{
    /// <summary>Who joins too late for these finals waits for the next.</summary>
    [Theory]
    [InlineData(28, 2)]
    [InlineData(30, 26)]
    public void Who_joins_a_fleet_during_the_finals_reads_when_they_can_fight_for_it(int joined, int days)
    {
        TestWorld world = new() { Now = new(2029, 12, joined), Settings = new() { TournamentFinalDuration = 7 } };
        Assert.EndsWith($" in {days} days.", MonthlyTournament.RefuseNewcomer(new() { AllianceJoinDate = world.Now }));
    }
}
