using System.Collections;
using System.Runtime.CompilerServices;
using Orvane.Game.Regional.Channel;
using Orvane.Game.Regional.League;

namespace Orvane.Game.Battle.Service;

/// <summary>
/// Offers of battles. The server finds or checks the opponent; its battle is the current one by the time the caller hears of it. Hull
/// points are in hundredths. An offer that comes after the player has left is turned down at once, and nobody hears of it.
/// </summary>
public sealed partial class BattleManager
{
    private const string ByTime = "clientDateTime key", ByBattle = "accessToken battleId clientDateTime";

    private ChinaLeagueRankDesign? _chinaLeagueRankDesign;

    /// <summary>Counts the requests; only the last one's offer is wanted.</summary>
    internal int Creations { get; private set; }

    private Routine? lastCreation;

    public void CreateBattle(Action<Outcome>? del, int clientHp, bool isTournamentMatch) => Create(
        Request.Post(isTournamentMatch ? "/BattleService/CreateStarBattle2" : "/BattleService/CreateBattle8").With("clientHp", clientHp)
            .Signed(ByTime).Secure().Once(),
        del, reply => starChance = reply["ChanceToFindStarBattles"].ToNumber());

    public void CreateFriendlyBattle(Action<Outcome>? del, int friendUserId, int clientHp) => Create(
        Request.Post("/BattleService/CreateFriendlyBattle5").With("friendUserId", friendUserId).With("clientHp", clientHp)
            .Signed(ByTime).Secure().Once(), del);

    public void CreateRaidBattle(Action<Outcome>? del, int allianceId, int clientHp) => Create(
        Request.Post("/BattleService/CreateRaidBattle4").With("allianceId", allianceId).With("clientHp", clientHp)
            .Signed(ByTime).Secure().Once(), del);

    public void CreateBattleFromMarker(Action<Outcome>? del, int starSystemMarkerId, int clientHp) => Create(
        Request.Post("/BattleService/CreateBattleFromMarker").With("starSystemMarkerId", starSystemMarkerId).With("clientHp", clientHp)
            .Signed(ByTime).Secure().Once(), del);

    public void RevengeBattleByUserId(int userId, int clientHp, Action<Outcome>? del) => Create(
        Request.Post("/BattleService/RevengeBattleById").With("opponentUserId", userId).With("clientHp", clientHp).Authorized(), del);

    public void RevengeBattle(int battleId, int clientHp, Action<Outcome>? del) => Create(
        Request.Post("/BattleService/RevengeBattle6").With("battleId", battleId).With("clientHp", clientHp).Authorized(), del);

    /// <summary>Attacks somebody for their place in the ranks.</summary>
    public void CreateLeagueBattle(Action<Outcome>? del, int targetUserId, int ranking, int clientHp) => CreateInLeague(
        Request.Post("/WebApi/BattleService/CreateLeagueBattle").With("targetUserId", targetUserId).With("ranking", ranking)
            .With("gameTypeInt", (int)ChinaLeagueManager.Instance.currChinaLeagueGameType),
        del, clientHp);

    /// <summary>Attacks for the points that the player puts up.</summary>
    public void CreateLeagueBrawlBattle(Action<Outcome>? del, int useScore, int clientHp) => CreateInLeague(
        Request.Post("/WebApi/BattleService/CreateBrawlBattle").With("useScore", useScore), del, clientHp);

    /// <summary>Battles that are still on their way are turned down when they come.</summary>
    public void ForgetCreations() => Creations++;

    /// <summary>Once marked as rejected, a battle that is still on its way isn't taken any more.</summary>
    public void RejectBattle(int battleId, Action<Outcome>? endAction = null, bool markAsRejected = false)
    {
        if (markAsRejected) ForgetCreations();
        Send(Request.Post("/BattleService/RejectBattle2").With("battleId", battleId).Signed(ByBattle), endAction);
    }

    /// <summary>Keeps the place in the ranks that the player fights for.</summary>
    public void PrepareLeagueBattle(ChinaLeagueRankDesign? _design) => _chinaLeagueRankDesign = _design;

    public ChinaLeagueRankDesign? GetDefenderDesign() => _chinaLeagueRankDesign;

    private void CreateInLeague(Request request, Action<Outcome>? done, int clientHp, [CallerMemberName] string name = "") => Create(
        request.With("clientHp", clientHp).Signed(ByTime, knowsNewScheme: false).With("itemDesignId", 0)
            .With("PlatformType", (int)BaseChannelSDK.Instance.GetPlatformType()).Once(),
        done, isInLeague: true, name: name);

    private void Create(Request request, Action<Outcome>? done, Action<Reply>? apply = null, bool isInLeague = false,
        [CallerMemberName] string name = "")
    {
        if (My.Place.Battles.Absence is { } reason && !isInLeague)
        {
            done?.Invoke(new OvServerMessage(reason.Translate(), ErrorCode.NonCriticalError));
            return;
        }
        int number = ++Creations;
        bool isDropped = false;
        Run(AskInTurn());

        // Whoever has given a search up and begins another one may be quicker than the server.
        IEnumerator AskInTurn()
        {
            if (lastCreation is { IsDone: false }) yield return lastCreation;
            if (number == Creations) lastCreation = Send(request, Hear, TakeUp, name);
        }

        void Hear(Outcome ended)
        {
            if (isDropped) return;
            if (!ended.Succeeded) done?.Invoke(ended);
            else if (currentBattle == null)
                done?.Invoke(new OvServerMessage("XML Parse Error. Please check your Internet connection.".Translate(),
                    ErrorCode.NonCriticalError));
            else if (HasShips(currentBattle)) done?.Invoke(ended);
            else TellOfMissingShips(isInLeague);
        }

        void TakeUp(Reply reply)
        {
            apply?.Invoke(reply);
            isDropped = number != Creations;
            if (isDropped) reply.All<OvBattle>().ForEach(TurnDown);
            else TakeBattle(reply);
        }
    }

    /// <summary>The server gives back what the search cost, since nobody has seen the offer.</summary>
    private void TurnDown(OvBattle battle) =>
        Send(Request.Post("/BattleService/RejectBattle2").With("battleId", battle.BattleId)
            .With("isUnseen", true).Signed(ByBattle));

    /// <summary>The reply's battle, or none, is the current one.</summary>
    private void TakeBattle(Reply reply, bool isReplay = false)
    {
        currentBattle = null;
        foreach (OvBattle battle in reply.All<OvBattle>()) SetUnsyncBattle(battle, isReplay);
    }

    private static bool HasShips(OvBattle battle) => battle.AttackingShipXml.Length > 0 && battle.DefendingShipXml.Length > 0;

    /// <summary>Nobody can fight it, so the player goes home; in the league they are there already.</summary>
    private static void TellOfMissingShips(bool isInLeague)
    {
        AlertController.HideWaitPanel();
        AlertController.ShowAlert("Error".Translate(),
            $"{"An error has occurred.".Translate()} {"Missing required ship data.".Translate()}", isError: true,
            isInLeague ? null : static () =>
                GameController.LeaveFor($"{GameSceneName.MainScene}", "Returning from battle...".Translate()));
    }
}
