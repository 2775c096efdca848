using System.Globalization;

namespace Orvane.Model.Rules;

/// <summary>
/// How a language writes the values in its sentences. Its texts name the signs of numbers and the months; and each sentence chooses
/// the words that go with one thing and with several: "{0:# day|# days}", where "#" is the number. A date looks as it says:
/// "{0:d MMMM}". So does the number of a month: "{0:MMMM}".
/// </summary>
public sealed class LanguageFormat(Func<string, string> translate) : IFormatProvider, ICustomFormatter
{
    private const string GroupKey = "groupSymbol", DecimalKey = "decimalSymbol", CutKey = "shortMonthSymbol";
    private const string ShortMonth = "MMM", Month = "MMMM";

    /// <summary>A month of so few letters needs no short form.</summary>
    private const int ShortEnough = 4;

    /// <summary>In seconds.</summary>
    private const int Minute = 60, Hour = 60 * Minute, Day = 24 * Hour;

    /// <summary>Up to so many of a unit are told in the smaller one.</summary>
    private const int Few = 2;

    private NumberFormatInfo numbers = new();

    /// <summary>English, as the keys of the texts are.</summary>
    public static LanguageFormat English { get; } = new(static text => text);

    private NumberFormatInfo Numbers
    {
        get
        {
            (string group, string point) = (translate(GroupKey), translate(DecimalKey));
            // A language whose texts say nothing of it is read as English is.
            if (group == GroupKey || point == DecimalKey) return NumberFormatInfo.InvariantInfo;
            if (numbers.NumberGroupSeparator != group || numbers.NumberDecimalSeparator != point)
                numbers = new() { NumberGroupSeparator = group, NumberDecimalSeparator = point };
            return numbers;
        }
    }

    private DateTimeFormatInfo Dates
    {
        get
        {
            // The last one is empty: some calendars have thirteen.
            string[] months = [.. DateTimeFormatInfo.InvariantInfo.MonthNames.Select(month => month.Length > 0 ? translate(month) : "")];
            string cut = translate(CutKey) is var mark && mark != CutKey ? mark : "";
            string[] shortMonths = [.. months.Select(month => month.Length > ShortEnough ? month[..3] + cut : month)];
            return new()
            {
                MonthNames = months, MonthGenitiveNames = months,
                AbbreviatedMonthNames = shortMonths, AbbreviatedMonthGenitiveNames = shortMonths,
            };
        }
    }

    public object? GetFormat(Type? formatType) =>
        formatType == typeof(NumberFormatInfo) ? Numbers : formatType == typeof(DateTimeFormatInfo) ? Dates
        : formatType == typeof(ICustomFormatter) ? this : null;

    public string Format(string? format, object? arg, IFormatProvider? formatProvider)
    {
        if (format?.Split('|') is not [var one, var several]) return Write(arg, format);
        string written = Write(arg, "");
        return (ColorCodes.Remove(written) == "1" ? one : several).Replace("#", written, StringComparison.Ordinal);
    }

    /// <summary>In one unit or two, rounded up: whoever comes then doesn't come too early.</summary>
    /// <param name="ending">What several units end in within such a sentence: "in {0:n}" is "in 3 Tagen".</param>
    private string WriteLength(TimeSpan time, string? ending)
    {
        long left = Math.Max(1, (long)Math.Ceiling(time.TotalSeconds));
        int smallest = left > Few * Day ? Hour : left > Few * Minute ? Minute : 1;
        left = (left + smallest - 1) / smallest * smallest;
        string[] parts =
        [
            Take(Day, "{0:# day|# days}"), Take(Hour, "{0:# hour|# hours}"), Take(Minute, "{0:# minute|# minutes}"),
            Take(1, "{0:# second|# seconds}"),
        ];
        return string.Join(' ', parts.Where(static part => part.Length > 0));

        string Take(int unit, string words)
        {
            int count = left > Few * unit || left % unit == 0 ? (int)(left / unit) : 0;
            left -= (long)count * unit;
            if (count == 0) return "";
            string written = string.Format(this, translate(words), count);
            return count == 1 || string.IsNullOrEmpty(ending) || written.EndsWith(ending, StringComparison.Ordinal) ? written
                : written + ending;
        }
    }

    private string Write(object? value, string? format) => value switch
    {
        int number when string.IsNullOrEmpty(format) => number.ToString("#,0", Numbers),
        // Sums of fractions end in digits that nobody has asked for: 0.1 + 0.05 is 0.15000000000000002.
        double number when string.IsNullOrEmpty(format) => number.ToString("G15", Numbers),
        TimeSpan time => WriteLength(time, format),
        int month when format is ShortMonth or Month => new DateTime(1, month, 1).ToString(format, Dates),
        IFormattable formattable => formattable.ToString(format, this),
        _ => value?.ToString() ?? "",
    };
}
