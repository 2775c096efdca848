using Orvane.Model.Rules;

namespace Orvane.Game.Engine.Config.Languages;

/// <summary>
/// Numbers and dates as the player's language writes them. The process itself stays in the invariant culture, which files and requests
/// go by.
/// </summary>
public static class LanguageNumbers
{
    private static readonly PerRun<LanguageFormat> format = new(static () => new(static text => text.Translate()));

    public static IFormatProvider Format => format.Value;

    /// <summary>The number in a pattern such as "0.#", with the signs of the player's language.</summary>
    public static string Written<T>(this T number, string pattern) where T : struct, IFormattable => number.ToString(pattern, Format);

    /// <summary>"12%", or "12 %" in languages that leave a gap.</summary>
    public static string Percent<T>(this T number, string pattern = "0") where T : struct, IFormattable =>
        number.Written(pattern) + "%".Translate();

    /// <summary>0.29 is "29%". It is cut, not rounded, and multiplied at this precision.</summary>
    public static string ShareInPercent(this float share) => ((int)(share * 100f)).Percent();

    /// <summary>The server's moment as the clock on the player's wall shows it.</summary>
    public static DateTime OnTheWall(this DateTime moment) =>
        TimeZoneInfo.ConvertTimeFromUtc(DateTime.SpecifyKind(moment, DateTimeKind.Utc), GameRun.Current.Time.LocalTimeZone);

    /// <summary>The day with its month by name, and the year.</summary>
    public static string InWords(this DateTime moment) => "{0:d MMMM yyyy}".Translate(moment.OnTheWall());

    /// <summary>The day, and the time of that day.</summary>
    public static string WithTime(this DateTime moment) => "{0:d MMM, HH:mm}".Translate(moment.OnTheWall());

    /// <summary>From the first day until the last: the end itself belongs to what comes after.</summary>
    public static string DaysUntil(this DateTime begin, DateTime end) => $"{begin.InWords()} – {end.AddSeconds(-1).InWords()}";

    /// <summary>From one minute until another. Some ends are the second before.</summary>
    public static string Until(this DateTime begin, DateTime end) => $"{begin.WithTime()} – {end.AddSeconds(59).WithTime()}";
}
