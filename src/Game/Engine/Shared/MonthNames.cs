using System.Globalization;

namespace Orvane.Game.Engine.Shared;

public static class MonthNames
{
    /// <summary>A month's name in the player's language. January is 1.</summary>
    public static string NameOf(int month) => CultureInfo.InvariantCulture.DateTimeFormat.GetMonthName(month).Translate();
}
