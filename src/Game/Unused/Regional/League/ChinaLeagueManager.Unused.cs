namespace Orvane.Game.Regional.League;

public sealed partial class ChinaLeagueManager
{
    public string GetUrlByChinaLeagueType(ChinaLeagueDataType type) =>
        PathOf(type) is { Length: > 0 } path ? Configuration.Instance.ServerUrl + path : "";
    public void UpdateShipList(LeagueShipList? shipList) => leagueShipList = shipList;
    public void UpdateDailySuppliesSetting(DailySuppliesSetting dss)
    {
        if (dailySuppliesData.FindIndex(day => day.DailySuppliesSettingId == dss.DailySuppliesSettingId) is >= 0 and var place)
            dailySuppliesData[place] = dss;
    }
}
