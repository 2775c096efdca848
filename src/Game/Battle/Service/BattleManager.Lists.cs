using System.Runtime.CompilerServices;
using Orvane.Game.Battle.Simulation;
using Orvane.Game.Regional.League;
using Orvane.Model.Rules.Battle;

namespace Orvane.Game.Battle.Service;

/// <summary>The player's past battles, the newest first.</summary>
public sealed partial class BattleManager
{
    private const int PageLength = 25, ShortestTimeLimit = 10;

    private List<OvBattle> chinaLeagueBattles = [];

    public List<OvBattle> pvpBattles = [], missionBattles = [];

    public event Action? PvPBattlesUpdateDel;
    public event Action? MissionBattlesUpdateDel;

    /// <summary>How many attacks on other captains the player has won.</summary>
    public int SuccessfulPvPBattlesCount => pvpBattles.Count(IsWon);

    public int SuccessfulMissionBattlesCount => missionBattles.Count(IsWon);

    /// <summary>Asks for both lists. Their events tell when they are there.</summary>
    public void GetBattles()
    {
        GetPvPBattles(BattleLog.Longest, 0);
        GetMissionBattles(PageLength, 0);
    }

    public void GetPvPBattles(int take, int skip)
    {
        List<OvBattle> found = [];
        List(Request.Get("/BattleService/ListPvPAndLLPvPBattles").With("take", take).With("skip", skip), found.Add, ended =>
        {
            if (ended.Succeeded) pvpBattles = NewestFirst(found);
            PvPBattlesUpdateDel?.Invoke();
        });
    }

    public void GetMissionBattles(int take, int skip)
    {
        List<OvBattle> found = [];
        List(Request.Get("/BattleService/ListMissionBattles").With("take", take).With("skip", skip), found.Add, ended =>
        {
            if (ended.Succeeded) missionBattles = found;
            MissionBattlesUpdateDel?.Invoke();
        });
    }

    /// <summary>Without a game, lists the battles of the one that the player is in.</summary>
    public void GetChinaLeagueBattles(Action<bool>? del, int take, int skip, ChinaLeagueGameType gameType)
    {
        if (gameType == ChinaLeagueGameType.None) gameType = ChinaLeagueManager.Instance.currChinaLeagueGameType;
        BattleType type = gameType switch
        {
            ChinaLeagueGameType.LeagueGame => BattleType.NewLeague,
            ChinaLeagueGameType.BrawlGame => BattleType.NewLeagueBrawl,
            _ => BattleType.Unknown,
        };
        chinaLeagueBattles = [];
        List(Request.Get("/WebApi/BattleService/ListPvPBattles2").With("take", take).With("skip", skip).With("battleTypeInt", (int)type),
            battle => chinaLeagueBattles.Add(battle), ended =>
            {
                chinaLeagueBattles = NewestFirst(chinaLeagueBattles);
                PvPBattlesUpdateDel?.Invoke();
                del?.Invoke(ended.Succeeded);
            });
    }

    public OvBattle ParseBattle(string xml)
    {
        OvBattle battle = OvObject.Deserialize<OvBattle>(xml) ?? throw new WireException("A battle is empty.");
        SetTimeLimit(battle);
        return battle;
    }

    /// <summary>Adds a past battle to the list of its kind.</summary>
    public void AddToLog(OvBattle battle)
    {
        SetTimeLimit(battle);
        battle.isReplay = true;
        File(battle);
    }

    /// <summary>A text has no time limit, so it gets the usual one. That of a mission's event goes before it.</summary>
    internal static void SetTimeLimit(OvBattle battle)
    {
        if (battle.timeLimit <= ShortestTimeLimit) battle.timeLimit = BattleRules.UsualTimeLimit;
    }

    /// <summary>The battle that has just ended goes to the head of its list. What has been avenged can't be avenged again.</summary>
    public void UpdateBattleData()
    {
        if (currentBattle is not { } battle) return;
        // As the server books it; the log lists only battles that have ended.
        battle.BattleEndDate = My.Now;
        // A friendly one can't be told from others after this, and still brings nothing.
        if (battle.IsForSport()) battle.LeagueBonusPercentage = 0;
        if (battle.BattleType is BattleType.PVP or BattleType.Friendly)
            battle.BattleType = Plan.RevengeOvBattle == null ? BattleType.PVPLocked : BattleType.PVPRevenge;
        if (battle.BattleType == BattleType.PVPRevenge && Plan.RevengeOvBattle is { } avenged) avenged.BattleType = BattleType.PVPLocked;
        List<OvBattle> list = LogOf(battle);
        list.RemoveAll(known => known.BattleId == battle.BattleId);
        list.Insert(0, battle);
    }

    public List<OvBattle> GetChinaLeagueBattleList() => [.. chinaLeagueBattles];

    private List<OvBattle> LogOf(OvBattle battle) => battle.IsAgainstCaptain ? pvpBattles : missionBattles;

    private static bool IsWon(OvBattle battle) => battle.OutcomeType == OutcomeType.AttackerWon && battle.IsOwnAttack;

    private static List<OvBattle> NewestFirst(List<OvBattle> battles) => [.. battles.OrderByDescending(battle => battle.BattleDate)];

    /// <summary>Hands over each battle as it is read, also if the reply breaks off after it.</summary>
    private void List(Request request, Action<OvBattle> take, Action<Outcome> done, [CallerMemberName] string name = "") =>
        Send(request.Timed().Authorized(), done, reply => new ReplyScanner().On<OvBattle>(battle =>
        {
            SetTimeLimit(battle);
            battle.isReplay = true;
            take(battle);
        }).Scan(reply.Text), name);

    /// <summary>A newer copy takes the place of the older one.</summary>
    private void File(OvBattle battle)
    {
        List<OvBattle> list = LogOf(battle);
        int known = list.FindIndex(held => held.BattleId == battle.BattleId);
        if (known < 0) list.Add(battle);
        else list[known] = battle;
    }
}
