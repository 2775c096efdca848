namespace Orvane.Game.Engine.Shared;

/// <summary>The server's clock, and durations as short texts.</summary>
public sealed partial class SharedManager
{
    private const int Minute = 60, Hour = 60 * Minute, Day = 24 * Hour, Week = 7 * Day, Year = 365 * Day;

    /// <summary>The server's time in UTC. While a replay runs, those who ask for it get the time of that battle.</summary>
    public DateTime CurrentTime(bool checkBattleTime = false)
    {
        if (checkBattleTime) return Lookups.Current.BattleTime;
        return GameRun.Current.Time.GetUtcNow().UtcDateTime + GameHooks.Current.User.serverTimeDiff;
    }

    /// <summary>How long the game's day still lasts. It ends at the same moment for everybody, and at another hour for each.</summary>
    public string UntilTomorrow => ConvertTimeToString((int)RestOfToday.TotalSeconds, showSeconds: false);

    public TimeSpan RestOfToday => CurrentTime().Date.AddDays(1) - CurrentTime();

    /// <summary>How long ago it was. Sentences round up what they tell, so it has no more than they do.</summary>
    public TimeSpan TimeSince(DateTime date)
    {
        TimeSpan age = CurrentTime() - date;
        return age.TotalDays >= 2 ? TimeSpan.FromHours((int)age.TotalHours) : TimeSpan.FromMinutes(Math.Max(1, (int)age.TotalMinutes));
    }

    /// <summary>What is too small to be told is left out. Without seconds, a duration has at least one minute.</summary>
    public string ConvertTimeToString(int time, TimeFormat format = TimeFormat.Suffix, bool showSeconds = true)
    {
        int seconds = Math.Max(time, showSeconds ? 0 : Minute);
        int minutes = seconds / 60;
        int hours = minutes / 60;
        int days = hours / 24;
        int weeks = days / 7;
        int years = weeks / 52;
        seconds %= 60;
        minutes %= 60;
        hours %= 24;
        days %= 7;
        weeks %= 52;
        if (!showSeconds) seconds = 0;
        return format switch
        {
            TimeFormat.Single =>
                Rounded((years, "yearsSymbol", weeks, 27), (weeks, "weeksSymbol", days, 4), (days, "daysSymbol", hours, 13),
                    (hours, "hoursSymbol", minutes, 31), (minutes, "minutesSymbol", seconds, 31)) ?? seconds + "secondsSymbol".Translate(),
            TimeFormat.NoSuffix => (years > 0 ? $"{years:00}:" : "") + (weeks > 0 ? $"{weeks:00}:" : days > 0 ? $"{days:00}:" : "")
                + $"{hours:00}:{minutes:00}:{seconds:00}",
            TimeFormat.Suffix when time < Minute && showSeconds => seconds + "secondsSymbol".Translate(),
            TimeFormat.Suffix when time < Week => Joined((days, "daysSymbol"), (hours, "hoursSymbol"),
                (time < Day ? minutes : 0, "minutesSymbol"), (time < Hour ? seconds : 0, "secondsSymbol")),
            TimeFormat.Suffix => Joined((years, "yearsSymbol"), (weeks, "weeksSymbol"), days > 0 ? (days, "daysSymbol")
                : hours > 0 ? (hours, "hoursSymbol") : minutes > 0 ? (minutes, "minutesSymbol") : (seconds, "secondsSymbol")),
            _ => "",
        };
    }

    /// <summary>The age of a chat message. A day begins a minute late, so what is just over one still reads in hours.</summary>
    public string ConvertTimeToChatDateString(int time, bool twoWeekCap = true) => time switch
    {
        >= 2 * Week + Minute when twoWeekCap => ">2" + "weeksSymbol".Translate(),
        >= Year + Minute => time / Year + "yearsSymbol".Translate(),
        >= Week + Minute => time / Week + "weeksSymbol".Translate(),
        >= Day + Minute => time / Day + "daysSymbol".Translate(),
        >= Hour => time / Hour + "hoursSymbol".Translate(),
        >= Minute => time / Minute + "minutesSymbol".Translate(),
        _ => "<1" + "minutesSymbol".Translate(),
    };

    /// <summary>How long a fleet member has been away.</summary>
    public string ConvertTimeToInactivityDateString(int days) =>
        days < 7 ? $">{days}{"daysSymbol".Translate()}" : $">{days / 7}{"weeksSymbol".Translate()}";

    private static string Joined(params ReadOnlySpan<(int Number, string Symbol)> units)
    {
        string text = "";
        foreach ((int number, string symbol) in units)
            if (number > 0) text += (text.Length > 0 ? " " : "") + number + symbol.Translate();
        return text;
    }

    /// <summary>The largest unit alone: one more from so much of the next on, else with a plus sign. None below a minute.</summary>
    private static string? Rounded(params ReadOnlySpan<(int Number, string Symbol, int Next, int RoundsUpFrom)> units)
    {
        foreach ((int number, string symbol, int next, int roundsUpFrom) in units)
            if (number > 0) return next >= roundsUpFrom ? number + 1 + symbol.Translate() : $"{number}{symbol.Translate()}+";
        return null;
    }
}
