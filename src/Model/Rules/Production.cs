namespace Orvane.Model.Rules;

/// <summary>What a room makes by itself while the player is away. Rates are for a second.</summary>
public static class Production
{
    /// <summary>Whole units since the start. A boost counts for the whole time as long as it runs; once it has ended, for none of it.</summary>
    public static int Amount(float rate, int capacity, DateTime start, DateTime now, DateTime boostEnd, int boostMultiplier)
    {
        double amount = boostEnd > now ? Made(start, now) * boostMultiplier
            : boostEnd > start ? Made(start, boostEnd) + Made(boostEnd, now)
            : Made(start, now);
        return (int)Math.Clamp(amount, 0, Math.Max(capacity, 0));

        double Made(DateTime from, DateTime to) => Math.Truncate(rate * (float)(to - from).TotalSeconds);
    }

    public static DateTime FullDate(DateTime start, float rate, int capacity) =>
        rate > 0 ? GameDate.After(start, capacity / rate) : DateTime.MaxValue;
}
