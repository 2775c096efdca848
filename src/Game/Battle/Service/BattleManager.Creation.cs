namespace Orvane.Game.Battle.Service;

/// <summary>
/// New battles. The server finds or checks the opponent; its battle is the current one by the time the caller hears of it. Hull
/// points are whole.
/// </summary>
public sealed partial class BattleManager
{
    private ChinaLeagueRankDesign? _chinaLeagueRankDesign;

    /// <summary>What the player takes along into the next battle.</summary>
    public OvItem? selectedBattleItem;

    public void CreateBattle(OvsDownloadCompletionHandler? del, int clientHp, bool isTournamentMatch) => Pending.Fail(del);
    public void CreateFriendlyBattle(OvsDownloadCompletionHandler? del, int friendUserId, int clientHp) => Pending.Fail(del);
    public void CreateRaidBattle(OvsDownloadCompletionHandler? del, int allianceId, int clientHp) => Pending.Fail(del);
    public void CreateBattleFromMarker(OvsDownloadCompletionHandler? del, int starSystemMarkerId, int clientHp) => Pending.Fail(del);
    public void RevengeBattleByUserId(int userId, int clientHp, OvsDownloadCompletionHandler? del) => Pending.Fail(del);
    public void RevengeBattle(int battleId, int clientHp, OvsDownloadCompletionHandler? del) => Pending.Fail(del);

    /// <summary>Begins the battle that was offered, with an item's design or 0.</summary>
    public void AcceptBattle(OvsDownloadCompletionHandler? del, int battleId, int itemDesignId) => Pending.Fail(del);

    public void CreateAndAcceptBattle(int clientHp, int itemDesignId, Action<Outcome>? del) =>
        Pending.Fail(del);

    /// <summary>Once marked, a battle that is still on its way is not taken any more.</summary>
    public void RejectBattle(int battleId, OvsDownloadCompletionHandler? endAction = null, bool markAsRejected = false) =>
        Pending.Fail(endAction);

    /// <summary>A success hands the league's text back as its message.</summary>
    public void CreateLeagueBattle(OvsDownloadCompletionHandler? del, int targetUserId, string leagueStrs, int clientHp,
        int itemDesignId) => Pending.Fail(del);

    public void CreateLeagueBrawlBattle(OvsDownloadCompletionHandler? del, int useScore, string leagueStrs, int clientHp,
        int itemDesignId) => Pending.Fail(del);

    /// <summary>Keeps the place in the ranks that the player fights for.</summary>
    public void PrepareLeagueBattle(ChinaLeagueRankDesign? _design) => _chinaLeagueRankDesign = _design;

    public ChinaLeagueRankDesign? GetDefenderDesign() => _chinaLeagueRankDesign;
}
