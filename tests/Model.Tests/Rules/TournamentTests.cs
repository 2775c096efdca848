using Orvane.Model.Rules.Competition;

namespace Orvane.Model.Tests.Rules;

public sealed class TournamentTests
{
    /// <summary>Who joins too late for these finals waits for the next.</summary>
    [Theory]
    [InlineData(28, "30 December")]
    [InlineData(30, "25 January")]
    public void Who_joins_a_fleet_during_the_finals_reads_when_they_can_fight_for_it(int joined, string first)
    {
        _ = new TestWorld { Settings = new() { TournamentFinalDuration = 7 } };
        Assert.Contains($"From {first} on", MonthlyTournament.RefuseNewcomer(new() { AllianceJoinDate = new(2029, 12, joined) }));
    }
}
