namespace Orvane.Game.Engine.Shared;

/// <summary>Remembers what has to be fetched anew each day, and when. The day is the server's, in UTC.</summary>
public static partial class RefreshDateHelper
{
    private static readonly PerRun<Dictionary<string, DateTime>> moments = new(() => []);

    /// <summary>A device whose clock is fast would fetch yesterday's once more, and keep it for the whole day.</summary>
    private static DateTime Now => SharedManager.Instance.CurrentTime();

    /// <summary>Notes the next time when the clock shows that hour.</summary>
    public static void SetRefresh(string key, int resetHour, int resetMinute)
    {
        DateTime moment = Now.Date.AddHours(resetHour).AddMinutes(resetMinute);
        moments.Value[key] = moment < Now ? moment.AddDays(1) : moment;
    }

    /// <summary>True once a day, when the time has come. A callback that says no is asked again the next time.</summary>
    public static bool ShouldRefresh(string key, int resetHour, int resetMinute, Func<bool>? onRefreshCallback = null)
    {
        if (!IsDue(key) || onRefreshCallback?.Invoke() == false) return false;
        SetRefresh(key, resetHour, resetMinute);
        return true;
    }

    public static bool IsDue(string key) => Now > GetRefresh(key);

    public static DateTime GetRefresh(string key) => moments.Value.GetValueOrDefault(key);
}
