using Orvane.Model.Rules.Requests;

namespace Orvane.Game.Regional.Channel;

public static partial class UtilCS
{
    /// <summary>In upper case, other than the channel's.</summary>
    public static string MD5Encrypt32(string str) => Checksums.Md5Sum(str).ToUpperInvariant();

    /// <summary>Years of 365 days, months of 30 and so on down to seconds; what is zero is left out.</summary>
    public static string ConvertTimeToString(TimeSpan timeDifference)
    {
        int days = timeDifference.Days % 365;
        (int Count, string Unit)[] parts =
        [
            (timeDifference.Days / 365, "年"), (days / 30, "月"), (days % 30, "日"),
            (timeDifference.Hours, "时"), (timeDifference.Minutes, "分"), (timeDifference.Seconds, "秒"),
        ];
        return string.Concat(parts.Where(part => part.Count > 0).Select(part => $"{part.Count}{part.Unit}"));
    }
}
