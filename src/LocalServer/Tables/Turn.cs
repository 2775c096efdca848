namespace Orvane.LocalServer;

/// <summary>Rows of a table that have their time one after the other, and then again from the first.</summary>
/// <param name="Begin">The attribute with the first day of a row's time.</param>
/// <param name="End">The attribute with the end.</param>
/// <param name="NumberAt">Which one since the beginning of the calendar is running.</param>
/// <param name="BeginOf">When that one began.</param>
/// <param name="IsAnnounced">The others tell when their time will come; without that, when it was.</param>
public sealed record Turn(string Begin, string End, Func<DateTime, int> NumberAt, Func<int, DateTime> BeginOf, bool IsAnnounced)
{
    /// <summary>A Monday before all players.</summary>
    public static readonly DateTime Origin = new(2024, 1, 1);

    private static readonly Dictionary<string, Turn> tables = new()
    {
        ["SeasonDesigns"] = new("FromDate", "EndDate", now => now.Year * 4 + (now.Month - 1) / 3,
            quarter => new(quarter / 4, quarter % 4 * 3 + 1, 1), IsAnnounced: true),
        ["TaskDesigns"] = new("AvailableFrom", "AvailableTo", now => (int)(now - Origin).TotalDays,
            day => Origin.AddDays(day), IsAnnounced: false),
        ["NewsDesigns"] = new("FromDate", "ExpiryDate", now => (int)(now - Origin).TotalDays,
            day => Origin.AddDays(day), IsAnnounced: false),
        // Votes are counted when Friday begins, the first day that one is for.
        ["MissionDesigns"] = new("AvailableFrom", "AvailableTo", now => (int)Math.Floor((now - Origin.AddDays(4)).TotalDays / 7),
            week => Origin.AddDays(4 + 7 * week), IsAnnounced: false),
        ["SkinSets"] = new("", "", now => (int)(now - Origin).TotalDays, day => Origin.AddDays(day), IsAnnounced: false),
        ["ChallengeDesigns"] = new("StartDate", "EndDate", now => (int)Math.Floor((now - Origin).TotalDays / 7),
            week => Origin.AddDays(7 * week), IsAnnounced: false),
    };

    public static Turn? Of(string table) => tables.GetValueOrDefault(table);

    /// <summary>True when all tables are the same at both moments.</summary>
    public static bool IsSame(DateTime one, DateTime other) => tables.Values.All(turn => turn.NumberAt(one) == turn.NumberAt(other));

    /// <summary>When the row at that place of the table has its time.</summary>
    public (DateTime Begin, DateTime End) Time(int place, int count, DateTime now)
    {
        int running = NumberAt(now);
        int away = (place - running % count + count) % count;
        int own = running + (IsAnnounced || away == 0 ? away : away - count);
        return (BeginOf(own), BeginOf(own + 1));
    }
}
