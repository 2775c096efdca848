namespace Orvane.Game.Engine.Core.Library;

public static partial class DateTimeHelper
{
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
}
