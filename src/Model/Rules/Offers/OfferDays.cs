namespace Orvane.Model.Rules.Offers;

/// <summary>When an offer is open: between two moments, and within them perhaps only on some days.</summary>
public static class OfferDays
{
    /// <summary>How long the regional cards bring something each day.</summary>
    public const int MonthCard = 30, WeekCard = 7;

    private const int SecondsADay = 24 * 60 * 60;

    public static bool AreRunning(DateTime from, DateTime to, DateTime now) => from < now && now < to;

    /// <summary>Whether this is one of every so many days since the first; 0 takes every day.</summary>
    public static bool Include(DateTime from, DateTime now, int everyXDays) => everyXDays == 0 || DaysSince(from, now) % everyXDays == 0;

    /// <summary>In how many days the next one of them begins.</summary>
    public static int UntilNext(DateTime from, DateTime now, int everyXDays) =>
        everyXDays == 0 ? 0 : everyXDays - DaysSince(from, now) % everyXDays;

    /// <summary>Whether this is one of the days with which each cycle begins. Without a cycle no day is.</summary>
    public static bool Open(DateTime from, DateTime now, int cycle, int openDays) => cycle >= 1 && DaysSince(from, now) % cycle < openDays;

    /// <summary>When the next cycle begins.</summary>
    public static DateTime NextCycle(DateTime from, DateTime now, int cycle) =>
        from.AddDays(DaysSince(from, now) + UntilNext(from, now, cycle));

    /// <summary>Seconds until it closes, for good or until the next cycle.</summary>
    public static double TimeLeft(DateTime from, DateTime to, DateTime now, int cycle, int openDays)
    {
        double untilEnd = (to - now).TotalSeconds;
        if (cycle < 2 || openDays < 1) return Math.Max(0, untilEnd);
        int days = (int)Math.Floor((now - from).TotalDays);
        double untilBreak = ((double)openDays - days % cycle + days) * SecondsADay - (now - from).TotalSeconds;
        return Math.Max(0, Math.Min(untilEnd, untilBreak));
    }

    private static int DaysSince(DateTime from, DateTime now) => (int)(now - from).TotalDays;
}
