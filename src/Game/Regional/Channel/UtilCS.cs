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

    /// <summary>The pairs as they are signed: in the order of their keys.</summary>
    public static string GetOrderString<T>(IEnumerable<KeyValuePair<string, T>> dic) =>
        string.Join('&', dic.OrderBy(pair => pair.Key, StringComparer.Ordinal).Select(pair => $"{pair.Key}={pair.Value}"));

    public static string GetRandomNonce(int length) => RandomNumberGenerator.GetString(Letters, length);

    /// <summary>The seconds since 1970.</summary>
    public static string GetTimeStampBySecond() =>
        Math.Round(GameRun.Current.Time.GetUtcNow().ToUnixTimeMilliseconds() / 1000.0).ToString(CultureInfo.InvariantCulture);
}
