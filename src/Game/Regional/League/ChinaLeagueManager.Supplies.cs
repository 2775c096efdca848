using Orvane.Game.Regional.Channel;

namespace Orvane.Game.Regional.League;

/// <summary>What arrives for the player's ship on each day of the league.</summary>
public sealed partial class ChinaLeagueManager
{
    private readonly List<DailySuppliesSetting> dailySuppliesData = [];

    public void GetDailySuppliesSetting(Action<Outcome>? endAction) =>
        Send(Request.Post("/WebApi/LeagueService/GetDailySuppliesSetting").With("argument", 0)
            .Signed(knowsNewScheme: true).InLeague(currChinaLeagueGameType), endAction, reply =>
            {
                if (reply.IsRefused) return;
                List<DailySuppliesSetting> days = reply.All<DailySuppliesSetting>();
                foreach (DailySuppliesSetting day in days) day.DayIndex = IntervalLeagueDay(day.StartTimeDate);
                dailySuppliesData.Clear();
                dailySuppliesData.AddRange(days.OrderByDescending(static day => day.DayIndex));
            }, "DailySuppliesSetting");

    /// <summary>
    /// Has a missed day's supplies sent again, by the id of its setting. The
    /// caller marks them as received, and takes the fee off what is shown.
    /// </summary>
    public void ReplacementDailySupplies(string argument, Action<Outcome>? endAction) =>
        Send(Request.Post("/WebApi/LeagueService/SupplementalCollectDailySupplies").With("argument", argument)
            .With("PlatformType", (int)BaseChannelSDK.Instance.GetPlatformType())
            .Signed(knowsNewScheme: true).InLeague(currChinaLeagueGameType), endAction);

    /// <summary>The supplies of each day, the last day first.</summary>
    public List<DailySuppliesSetting> GetDailySuppliesSettings() => dailySuppliesData;

    /// <summary>The list may have come anew since somebody took the day from it.</summary>
    public void UpdateDailySuppliesSetting(DailySuppliesSetting dss)
    {
        if (dailySuppliesData.FindIndex(day => day.DailySuppliesSettingId == dss.DailySuppliesSettingId) is >= 0 and var place)
            dailySuppliesData[place] = dss;
    }

    public DailySuppliesSetting? GetDailySuppliesSettingByDayIndex(int dayindex) => dailySuppliesData.Find(day => day.DayIndex == dayindex);
}
