namespace Orvane.Game.Regional.League;

/// <summary>The ships that the player has put together for the league. Another one is put to use by the <c>ShipManager</c>.</summary>
public sealed partial class ChinaLeagueManager
{
    private LeagueShipList? leagueShipList;

    public void DownloadShipList(Action<Outcome<LeagueShipList>>? del, int userId) =>
        Send(AboutShips("/WebApi/ShipService/GetShipList", userId), del, StoreShipList, "NewLeagueManager:GetShipList");

    /// <summary>Others meet this ship from now on. The held list is the caller's to change.</summary>
    public void SetDefendSaveIndex(Action<Outcome<bool>>? del, int userId, int saveIndex) =>
        Send(AboutShips("/WebApi/ShipService/SetDefendSaveIndex", userId).With("SaveIndex", saveIndex), del, static _ => true,
            "NewLeagueManager:SetDefendSaveIndex");

    public void CopyShipFromSaveIndex(Action<Outcome<LeagueShipList>>? del, int userId,
        int fromSaveIndex, int toSaveIndex) =>
        Send(AboutShips("/WebApi/ShipService/CopyShipFromSaveIndex", userId).With("fromSaveIndex", fromSaveIndex)
            .With("toSaveIndex", toSaveIndex), del, StoreShipList, "NewLeagueManager:CopyShipFromSaveIndex");

    /// <summary>Null until the list was fetched.</summary>
    public LeagueShipList? GetShipList() => leagueShipList;
    public void ClearShipList() => leagueShipList = null;

    /// <summary>The ship that the player changes now; 0 before the list was fetched.</summary>
    public int GetCurUseShipLayoutIndex() => leagueShipList?.UseSaveIndex?.CurSaveIndex ?? 0;

    /// <summary>The ship that others attack; 0 before the list was fetched. Until the player chooses one, it is that in use.</summary>
    public int GetDefendShipLayoutIndex() => leagueShipList?.DefendLayoutSaveIndex?.CurDefendSaveIndex ?? 0;

    private Request AboutShips(string path, int userId) =>
        Request.Get(path).With("userId", userId).Authorized().Timed().InLeague(currChinaLeagueGameType);

    private LeagueShipList? StoreShipList(Reply reply) => reply.Find<LeagueShipList>() is { } list ? leagueShipList = list : null;
}
