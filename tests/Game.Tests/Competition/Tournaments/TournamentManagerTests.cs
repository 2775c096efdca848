/*
 * Checks which phase of the monthly tournament a moment belongs to, by moving the bench's clock
 * and asking the manager.
 */
using Orvane.Game.Competition.Tournaments;
using Orvane.Game.Net.Transport;

namespace Orvane.Game.Tests.Competition.Tournaments;

public sealed class TournamentManagerTests
{
    private readonly Bench bench = Benches.With();

    /// <summary>
    /// With three final days in April, midnight at the start of the 28th still counts as
    /// qualifying, and one second later the finals begin.
    /// </summary>
    [Theory]
    [InlineData(3, "2026-04-28T00:00:00", TournamentPhase.Qualify)]
    [InlineData(3, "2026-04-28T00:00:01", TournamentPhase.Finals)]
    [InlineData(3, "2026-04-21T00:00:00", TournamentPhase.Drafting)]
    [InlineData(3, "2026-04-14T00:00:00", TournamentPhase.Preseason)]
    [InlineData(0, "2026-12-30T00:00:00", TournamentPhase.Finals)] // shown as the finals, without any being held
    public void A_month_ends_with_the_finals(int finalDays, string date, TournamentPhase phase)
    {
        SettingsManager.Instance.settings.TournamentFinalDuration = finalDays;
        bench.Clock.Move(DateTime.Parse(date, System.Globalization.CultureInfo.InvariantCulture) - bench.Clock.GetUtcNow().DateTime);

        Assert.Equal(phase, TournamentManager.Instance.CalculateCurrentPhase());
        // With no final days the phase still reads as the finals, but the last phase must not be
        // reported.
        Assert.Equal(finalDays != 0 && phase == TournamentPhase.Finals, TournamentManager.Instance.IsLastTournamentPhase);
    }
}
