using System.Globalization;

namespace Orvane.Game.Regional.League.Arena;

/// <summary>The numbers of arenas in the region's words. They aren't quite those of the seasons.</summary>
public sealed partial class ChinaLeagueRankPanel
{
    private const string chineseNumber = "零一二三四五六七八九";
    private const int MostDigits = 12;

    /// <summary>What stands behind a digit, by its place in a group of four, and behind each group.</summary>
    private static readonly string[] units = ["", "十", "百", "千"], groups = ["", "万", "亿"];

    /// <summary>10 is ten, but 15 is one ten five. Nothing for what is below zero or beyond twelve digits.</summary>
    public static string ParseNumberToChinese(long num)
    {
        string text = num.ToString(CultureInfo.InvariantCulture);
        if (num < 0 || text.Length > MostDigits) return "";
        if (num == 0) return chineseNumber[..1];
        int group = (text.Length - 1) / units.Length;
        if (group == 0) return ParseFourNumberToChinese((int)num);
        long size = group == 1 ? 10_000 : 100_000_000;
        long rest = num % size;
        string words = ParseNumberToChinese(num / size) + groups[group];
        return rest == 0 ? words : words + (rest < size / 10 ? chineseNumber[..1] : "") + ParseNumberToChinese(rest);
    }

    /// <summary>Up to four digits.</summary>
    private static string ParseFourNumberToChinese(int number)
    {
        if (number == 10) return units[1];
        string words = "";
        for (int place = 0; number > 0; number /= 10, place++)
            if (number % 10 > 0) words = chineseNumber[number % 10] + units[place] + words;
            else if (words.Length > 0 && words[0] != chineseNumber[0]) words = chineseNumber[0] + words;
        return words;
    }
}
