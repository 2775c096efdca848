using System.Globalization;
using System.Security.Cryptography;

namespace Orvane.Game.Regional.Channel;

/// <summary>Numbers and times in the words of the regional edition, and what its web pages want to be signed.</summary>
public static partial class UtilCS
{
    private const string Letters = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789";
    private static readonly string[] numbers = ["零", "一", "二", "三", "四", "五", "六", "七", "八", "九"];

    /// <summary>The word for a digit; zero for anything else.</summary>
    public static string ConvertIntToCN(int index) => numbers[index is >= 0 and <= 9 ? index : 0];

    /// <summary>Years of 365 days, months of 30 and so on down to seconds; what is zero is left out.</summary>
    public static string ConvertTimeToString(TimeSpan timeDifference)
    {
        int days = timeDifference.Days % 365;
        (int Count, string Unit)[] parts =
        [
            (timeDifference.Days / 365, "年"), (days / 30, "月"), (days % 30, "日"),
            (timeDifference.Hours, "时"), (timeDifference.Minutes, "分"), (timeDifference.Seconds, "秒"),
        ];
        return string.Concat(parts.Where(part => part.Count > 0).Select(part => $"{part.Count}{part.Unit.Translate()}")).TrimEnd();
    }

    /// <summary>The pairs as they are signed: in the order of their keys.</summary>
    public static string GetOrderString<T>(IEnumerable<KeyValuePair<string, T>> dic) =>
        string.Join('&', dic.OrderBy(pair => pair.Key, StringComparer.Ordinal).Select(pair => $"{pair.Key}={pair.Value}"));

    public static string GetRandomNonce(int length) => RandomNumberGenerator.GetString(Letters, length);

    /// <summary>The seconds since 1970.</summary>
    public static string GetTimeStampBySecond() =>
        Math.Round(GameRun.Current.Time.GetUtcNow().ToUnixTimeMilliseconds() / 1000.0).ToString(CultureInfo.InvariantCulture);
}
