namespace Orvane.Game.Competition.Tournaments;

/// <summary>The month of a tournament as a line with a quarter for each phase, however long it is.</summary>
public static class TournamentTimeline
{
    private const int Week = 7;

    /// <summary>From 0 to 1. The first two days count as one.</summary>
    public static float ShareAt(DateTime now, int finalDays)
    {
        int finals = finalDays == 0 ? Week : finalDays;
        int preseason = DateTime.DaysInMonth(now.Year, now.Month) - (2 * Week) - finals;
        int day = Math.Max(1, now.Day - 1);
        int[] lengths = [Math.Max(1, preseason), Week, Week, finals];
        int phase = 0;
        // The day of a phase's end is the first of the next one.
        for (; phase < lengths.Length - 1 && day >= lengths[phase]; phase++) day -= lengths[phase];
        return (phase + (float)day / lengths[phase]) / lengths.Length;
    }
}
