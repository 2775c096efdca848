namespace Orvane.Game.Battle.Service;

/// <summary>The player's past battles.</summary>
public sealed partial class BattleManager
{
    private static readonly PerRun<bool> downloaded = new(), loaded = new();

    public List<OvBattle> pvpBattles = [], missionBattles = [];

    public event Action? PvPBattlesUpdateDel;
    public event Action? MissionBattlesUpdateDel;

    public static bool battlesDownloaded { get => downloaded.Value; set => downloaded.Value = value; }
    public static bool battlesLoaded { get => loaded.Value; set => loaded.Value = value; }

    /// <summary>Those that the player attacked in and won.</summary>
    public int SuccessfulPvPBattlesCount => Pending.Noted(0);

    public int SuccessfulMissionBattlesCount => Pending.Noted(0);

    /// <summary>Asks for both lists. Who wants to know listens to their events.</summary>
    public void GetBattles()
    {
        Pending.Note();
        PvPBattlesUpdateDel?.Invoke();
        MissionBattlesUpdateDel?.Invoke();
    }

    public void GetChinaLeagueBattles(Action<bool>? del, int take, int skip, ChinaLeagueGameType gameType)
    {
        Pending.Note();
        del?.Invoke(false);
    }

    /// <summary>Gets one battle to be watched, or one against the game's own ships to be fought.</summary>
    public void GetBattle(int battleId, Action<Outcome>? del, bool getLiveAI = false) => Pending.Fail(del);

    public OvBattle? ParseBattle(string xml) => Pending.Noted<OvBattle?>(null);

    /// <summary>Adds a past battle to the list of its kind.</summary>
    public void ParseBattleToCollection(string xml) => Pending.Note();

    public List<OvBattle> GetPvPBattleList() => [.. pvpBattles];
    public List<OvBattle> GetMissionBattleList() => [.. missionBattles];
    public List<OvBattle> GetChinaLeagueBattleList() => Pending.Noted<List<OvBattle>>([]);

    /// <summary>Those since the player last read the log.</summary>
    public List<OvBattle> GetUnseenStarlogBattles() => Pending.Noted<List<OvBattle>>([]);

    /// <summary>The newest first.</summary>
    public List<OvBattle> GetPvPBattlesFromDate(DateTime date, bool defendingOnly, int limit) => Pending.Noted<List<OvBattle>>([]);

    public List<OvBattle> GetPvPBattlesByStartAndEndDate(DateTime startDate, DateTime endDate) => Pending.Noted<List<OvBattle>>([]);

    public List<OvBattle> GetBattlesWithMissionDesignId(int missionDesignId) =>
        missionBattles.FindAll(battle => battle.MissionDesignId == missionDesignId);

    /// <summary>How much of all evasion counts.</summary>
    public static double DodgeFormula(double totalDodge, double logValue) => Pending.Noted(0d);
}
