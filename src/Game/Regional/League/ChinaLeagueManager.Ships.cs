using Orvane.Game.Regional.League.Ships;

namespace Orvane.Game.Regional.League;

/// <summary>The ships that the player has put together for the league, and what arrives for them each day.</summary>
public sealed partial class ChinaLeagueManager
{
    private readonly List<DailySuppliesSetting> dailySuppliesData = [];
    private LeagueShipList? leagueShipList;

    public void DownloadShipList(OvsDownloadObjectCompletionHandler<LeagueShipList>? del, int userId, bool isTestBattleShip, bool isLeagueLogin) =>
        Pending.Fail(del);

    /// <summary>None until it was fetched.</summary>
    public LeagueShipList? GetShipList() => leagueShipList;

    public void UpdateShipList(LeagueShipList? shipList) => leagueShipList = shipList;

    /// <summary>The ship that the player changes now; 0 before the list was fetched.</summary>
    public int GetCurUseShipLayoutIndex() => leagueShipList?.UseSaveIndex?.CurSaveIndex ?? 0;

    /// <summary>The ship that others attack.</summary>
    public int GetDefendShipLayoutIndex() => leagueShipList?.DefendLayoutSaveIndex?.CurDefendSaveIndex ?? 0;

    public void GetDailySuppliesSetting(OvsDownloadCompletionHandler? endAction) => Pending.Fail(endAction);
    public List<DailySuppliesSetting> GetDailySuppliesSettings() => dailySuppliesData;
    public DailySuppliesSetting? GetDailySuppliesSettingByDayIndex(int dayindex) => Pending.Noted<DailySuppliesSetting?>(null);
}
