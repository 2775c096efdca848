namespace Orvane.Game.Net.Transport;

/// <summary>When things that hold for a day have to be fetched again, by names such as "SettingsRefresh". Times are UTC.</summary>
public static class RefreshDateHelper
{
    private static readonly PerRun<Dictionary<string, DateTime>> dates = new(() => []);

    private static DateTime Now => GameRun.Current.Time.GetUtcNow().UtcDateTime;

    /// <summary>Due from the next time that the clock shows that hour.</summary>
    public static void SetRefresh(string key, int resetHour, int resetMinute)
    {
        DateTime today = Now.Date.AddHours(resetHour).AddMinutes(resetMinute);
        dates.Value[key] = today < Now ? today.AddDays(1) : today;
    }

    /// <summary>True when it is due and the callback agrees; then it is due again at the next such hour.</summary>
    public static bool ShouldRefresh(string key, int resetHour, int resetMinute, Func<bool>? onRefreshCallback = null)
    {
        if (Now <= GetRefresh(key) || onRefreshCallback?.Invoke() == false) return false;
        SetRefresh(key, resetHour, resetMinute);
        return true;
    }

    public static DateTime GetRefresh(string key) => dates.Value.GetValueOrDefault(key);

    public static bool IsExists(string key) => dates.Value.ContainsKey(key);
}
