using System.Globalization;

namespace Orvane.Game.Engine.Shared;

public static class MonthNames
{
    /// <summary>A month's name in the player's language. January is 1.</summary>
    public static string NameOf(int month) => CultureInfo.InvariantCulture.DateTimeFormat.GetMonthName(month).Translate();

    /// <summary>The day, its month by name and the year, as the player's language writes them.</summary>
    public static string InWords(this DateTime day) => "{0} {1} {2}".Translate(day.Day, NameOf(day.Month), $"{day.Year}");
}
