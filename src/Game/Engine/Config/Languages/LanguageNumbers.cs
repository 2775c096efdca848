using System.Globalization;

namespace Orvane.Game.Engine.Config.Languages;

/// <summary>
/// Numbers as the player's language writes them: its texts hold the two signs. The process itself stays in the invariant culture,
/// which files and requests go by.
/// </summary>
public static class LanguageNumbers
{
    private const string GroupKey = "groupSymbol", DecimalKey = "decimalSymbol";

    private static readonly PerRun<NumberFormatInfo> format = new(static () => NumberFormatInfo.InvariantInfo);

    public static IFormatProvider Format
    {
        get
        {
            (string group, string point) = (GroupKey.Translate(), DecimalKey.Translate());
            // A language whose texts say nothing of it is read as English is.
            if (group == GroupKey || point == DecimalKey) return NumberFormatInfo.InvariantInfo;
            if (format.Value.NumberGroupSeparator != group || format.Value.NumberDecimalSeparator != point)
                format.Value = new() { NumberGroupSeparator = group, NumberDecimalSeparator = point };
            return format.Value;
        }
    }

    /// <summary>The number in a pattern such as "0.#", with the signs of the player's language.</summary>
    public static string Written<T>(this T number, string pattern) where T : struct, IFormattable => number.ToString(pattern, Format);
}
