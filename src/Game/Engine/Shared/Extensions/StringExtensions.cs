using System.Globalization;
using System.Text;
using Orvane.Model.Rules.Requests;

namespace Orvane.Game.Engine.Shared.Extensions;

/// <summary>Amounts as the player reads them, small changes to texts, and the checksums of requests.</summary>
public static partial class StringExtensions
{
    private const int Thousand = 1_000, Million = 1_000_000;

    /// <summary>The checksum that a request carries of its joined values.</summary>
    public static string TarnwickEncryptString(this string dataString, bool useNewChecksum = false) =>
        Checksums.OfText(dataString, Configuration.Deployment.Keys, useNewChecksum);

    /// <summary>
    /// A short text with three leading digits: "1.5K". With showAll nothing more is rounded away: what a short form can't tell
    /// is written whole.
    /// </summary>
    public static string ToFormattedString(this int value, bool truncateMillions = true, bool showAll = false)
    {
        long cut = Cut(value);
        if (cut < Thousand) return cut.Written(showAll ? "0" : "#,0");
        bool inMillions = cut >= Million && (truncateMillions || showAll);
        int unit = inMillions ? Million : Thousand;
        bool isShort = !showAll || cut % (unit / 10) == 0 || cut >= 10 * unit && cut % (unit / 100) == 0;
        return isShort
            ? ((decimal)cut / unit).Written("0.##")
                + (inMillions ? "millionSymbol" : "thousandSymbol").Translate()
            : cut.ToString(CultureInfo.InvariantCulture);
    }

    /// <summary>What is owned, paid or counted: exact below 10,000, and short above. So two amounts beside each other look alike.</summary>
    public static string ToAmountString(this int value) =>
        Math.Abs((long)value) < 10 * Thousand ? value.ToWholeString() : value.ToFormattedString();

    /// <summary>All digits, in groups of three.</summary>
    public static string ToWholeString(this int value) => value.Written("#,0");

    /// <summary>Those that are called alike are counted: "Cannon (1)", "Cannon (2)".</summary>
    public static IEnumerable<string> Numbered(this string[] names) => names.Select((name, index) =>
        names.Count(other => other == name) == 1 ? name : $"{name} ({names.Take(index + 1).Count(other => other == name)})");

    public static string Base64Encode(this string plainText) => Convert.ToBase64String(Encoding.UTF8.GetBytes(plainText));

    /// <summary>Zeros in place of all digits but the first three.</summary>
    private static long Cut(long value)
    {
        long place = 1;
        while (Math.Abs(value) / place >= Thousand) place *= 10;
        return value / place * place;
    }
}
