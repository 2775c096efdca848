using System.Globalization;

namespace Orvane.Game.Engine.Core.Library;

/// <summary>Dates and durations as the maker's other services write them. A date without a zone counts as local.</summary>
public static class DateTimeHelper
{
    /// <summary>How a duration is written; several can be given at once.</summary>
    public enum DateStyles
    {
        /// <summary>All units, not only the largest.</summary>
        FullDate = 0,

        /// <summary>"1d" instead of "1 Day".</summary>
        UseAcronyms = 1,

        ShowZeroSecond = 2,

        /// <summary>Seconds also stand beside hours and more.</summary>
        AlwaysShowSecond = 3,
    }

    public const string DATETIME_FORMAT = "yyyy-MM-ddTHH:mm:ss.fffZ", TIMESTAMP_FORMAT = "yyyyMMddTHHmmssZ",
        UTC_DAY_ID_FORMAT = "yyyy-MM-dd", UTC_MONTH_ID_FORMAT = "yyyy-MM";

    private const DateTimeStyles Utc = DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal;

    private static readonly (int Seconds, string Acronym, string One, string Many)[] units =
    [
        (31536000, "y", "Year", "Years"), (604800, "w", "Week", "Weeks"), (86400, "d", "Day", "Days"), (3600, "h", "Hour", "Hours"),
        (60, "m", "Minute", "Minutes"), (1, "s", "Second", "Seconds"),
    ];

    private static readonly string[] months = ["Jan", "Feb", "Mar", "Apr", "May", "Jun", "Jul", "Aug", "Sep", "Oct", "Nov", "Dec"];

    private static CultureInfo Culture => CultureInfo.InvariantCulture;

    public static long EpochHourIndex(long epochSeconds) => epochSeconds / 3600;

    /// <summary>A minute early, so that what belongs to a slot is there when it begins.</summary>
    public static long Epoch20MinutesIndex(long epochSeconds) => (epochSeconds + 60) / 1200;
    public static string ToUtcTimestampString(DateTime date) => date.ToUniversalTime().ToString(TIMESTAMP_FORMAT, Culture);
    public static string ToUtcDayId(DateTime date) => date.ToUniversalTime().ToString(UTC_DAY_ID_FORMAT, Culture);

    public static string ToUtcMonthId(DateTime date, int monthOffset) =>
        date.ToUniversalTime().AddMonths(monthOffset).ToString(UTC_MONTH_ID_FORMAT, Culture);

    public static long ToEpoch(DateTime date) => (date - DateTime.UnixEpoch).Ticks / TimeSpan.TicksPerSecond;
    public static long ToEpochMilliseconds(DateTime date) => (date - DateTime.UnixEpoch).Ticks / TimeSpan.TicksPerMillisecond;
    public static long ToRandomKey(DateTime date) => ToEpoch(date);
    public static DateTime MillisecondsEpochToUtcDate(long milliseconds) => DateTime.UnixEpoch.AddMilliseconds(milliseconds);
    public static DateTime ToUtcDateTime(long epochSeconds) => DateTime.UnixEpoch.AddSeconds(epochSeconds);

    public static string ConvertMonthToShortString(int month) => months.ElementAtOrDefault(month - 1) ?? "Unknown";

    public static string ConvertDayOfWeekToString(int dayOfWeek) => Enum.IsDefined((DayOfWeek)dayOfWeek) ? $"{(DayOfWeek)dayOfWeek}" : "";

    public static string ToUtcString(DateTime date) => date.ToUniversalTime().ToString(DATETIME_FORMAT, Culture);

    public static DateTime ToUtcDateTime(string text) => DateTime.TryParseExact(text, DATETIME_FORMAT, Culture, Utc, out DateTime date)
        ? date : DateTime.Parse(text, Culture).ToUniversalTime();

    /// <summary>
    /// Finds the slots around a date for an event that begins every so many minutes (0: every hour, -1: every minute), and tells
    /// whether it still runs.
    /// </summary>
    public static bool NextTimeSlot(DateTime date, int everyXMinute, int eventDurationInSecond,
        out DateTime lastStartDate, out DateTime nextStartDate)
    {
        DateTime now = date.ToUniversalTime();
        int minutes = everyXMinute switch { 0 => now.Minute, -1 => 0, _ => now.Minute % everyXMinute };
        lastStartDate = now.AddMinutes(-minutes).AddSeconds(-now.Second);
        nextStartDate = lastStartDate.AddMinutes(everyXMinute);
        return lastStartDate.AddSeconds(eventDurationInSecond) >= now;
    }

    public static string ToReadableDateString(double seconds) =>
        ToReadableDateString(seconds, [DateStyles.UseAcronyms, DateStyles.ShowZeroSecond]);

    /// <summary>The largest unit alone, from "&lt;1m" to "&gt;2w". Days and weeks begin a minute late.</summary>
    public static string ToClampedDateTimeString(int seconds) => seconds switch
    {
        > 1209659 => ">2w",
        > 604859 => $"{seconds / 604800}w",
        > 86459 => $"{seconds / 86400}d",
        > 3599 => $"{seconds / 3600}h",
        >= 60 => $"{seconds / 60}m",
        _ => "<1m",
    };

    public static string ToReadableDateString(double seconds, DateStyles[]? styles)
    {
        bool Has(DateStyles style) => styles?.Contains(style) == true;
        int total = (int)seconds;
        int rest = total;
        string text = "";
        foreach ((int Seconds, string Acronym, string One, string Many) unit in units)
        {
            int number = rest / unit.Seconds;
            rest %= unit.Seconds;
            bool isSecond = unit.Seconds == 1;
            bool isShort = total < 3600;
            bool isShown = !isSecond ? number > 0
                : number > 0 ? isShort || Has(DateStyles.AlwaysShowSecond)
                : isShort && (text.Length == 0 || Has(DateStyles.ShowZeroSecond));
            if (!isShown) continue;
            text += (text.Length > 0 ? " " : "") + number
                + (Has(DateStyles.UseAcronyms) ? unit.Acronym : $" {(number < 2 ? unit.One : unit.Many)}");
            if (!Has(DateStyles.FullDate)) break;
        }
        return text;
    }
}
