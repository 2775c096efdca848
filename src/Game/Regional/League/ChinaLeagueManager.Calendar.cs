using System.Globalization;

namespace Orvane.Game.Regional.League;

/// <summary>The days of the league, and numbers in the words of its region.</summary>
public sealed partial class ChinaLeagueManager
{
    private const string Digits = "零一二三四五六七八九";

    private static readonly string[] places = ["", "十", "百", "千", "万", "十", "百", "千", "亿", "十"];

    /// <summary>Long ago when nobody knows it.</summary>
    public DateTime SeasonBegin => ChinaLeagueMainData?.LeagueSetting?.StartTimeDate.Date ?? default;

    /// <summary>The day of the league, from 1; -1 when there is none now.</summary>
    public int CurrentLeagueDay()
    {
        DateTime now = My.Now;
        return ChinaLeagueMainData?.LeagueSetting is { } league && now >= league.StartTimeDate && now <= league.EndTimeDate
            ? IntervalLeagueDay(now) : -1;
    }

    /// <summary>The day of the league on which that time is; 0 and less before its start, or when nobody knows it.</summary>
    public int IntervalLeagueDay(DateTime td) =>
        ChinaLeagueMainData?.LeagueSetting is { } league ? (int)Math.Floor((td - league.StartTimeDate.Date).TotalDays) + 1 : 0;

    /// <summary>The regional services' way to write a time; anything else is no time.</summary>
    public DateTime StringToDateTime(string? timeString) =>
        DateTime.TryParseExact((timeString ?? "").Split('.')[0].Replace("Z", ""), "s", CultureInfo.InvariantCulture, DateTimeStyles.None,
            out DateTime time) ? time : default;

    /// <summary>Each digit with its place: 15 is one ten five. Nothing for what is below zero.</summary>
    public string NumberToChinese(int number)
    {
        if (number == 0) return Digits[..1];
        string text = "";
        for (int place = 0; number > 0; number /= 10, place++)
            if (number % 10 != 0 || text.Length > 0) text = Digits[number % 10] + places[place] + text;
        return text;
    }
}
