using Orvane.Game.Competition.Tournaments;
using Orvane.Game.Home.Rooms.Ships;
using Orvane.Game.Net.Account;
using Orvane.Game.Net.Transport.Requests;
using System.Runtime.CompilerServices;

namespace Orvane.Game.Social;

/// <summary>Fleets, their crew and their starbase.</summary>
public sealed partial class AllianceManager
{
    /// <summary>The handler is called once <see cref="GetTopAlliances"/> has the new ranking.</summary>
    public void DownloadAllianceLeaderboards(int skip, int take, CompletionHandler? endDel) => Rank(TournamentManager.Instance.IsLastTournamentPhase
        ? Request.Get("/AllianceService/ListAlliancesWithDivision") : Request.Get("/AllianceService/ListAlliancesByRanking").With("skip", skip).With("take", take), topAlliances, endDel);

    /// <summary>The same for the season; it takes ranks.</summary>
    public void DownloadAllianceLeaderboardsSeasonal(int from, int to, CompletionHandler? endDel) =>
        Rank(Request.Get("/AllianceService/ListAlliancesByChampionshipScoreRanking").With("from", from).With("to", to).Authorised(), topAlliancesSeasonal, endDel);

    /// <summary>The members, the highest rank first, and by trophies within it.</summary>
    public void DownloadAllianceMembers(Action<Outcome<List<OvUser>>>? del, int allianceId, int skip, int take) =>
        Send(Request.Get("/AllianceService/ListUsers2").With("allianceId", allianceId).With("skip", skip).With("take", take).Authorised(), del, static reply => reply.All<OvUser>());

    /// <summary>Applies for a place, which the player has from then on.</summary>
    public void JoinAlliance(Action<Outcome<OvAlliance>>? del, int allianceId) =>
        Send(Request.Post("/AllianceService/JoinAlliance").With("allianceId", allianceId).Authorised(), ended =>
        {
            if (ended.Succeeded) Belong(ended.Value, AllianceMembership.Candidate);
            del?.Invoke(ended);
        }, static reply => reply.Find<OvAlliance>());

    public void LeaveAlliance(Action<Outcome>? del) => Send(Request.Post("/AllianceService/LeaveAlliance").Authorised(), ended =>
    {
        if (ended.Succeeded) ResetCurrentAlliance();
        del?.Invoke(ended);
    });

    /// <summary>Lends a crew member to the fleet.</summary>
    public void DonateCharacter(int characterId, Action<Outcome>? endAction) =>
        Send(Request.Post("/AllianceService/GiveCharacter").With("characterId", characterId).Authorised(), endAction);

    /// <summary>The crew that members have lent.</summary>
    public void DownloadAllianceDonatedCharacters(Action<List<OvMainCharacter>>? del, int allianceId, int skip, int take)
    {
        Pending.Note();
        del?.Invoke([]);
    }

    public void DonateItemsToAlliance(int itemId, int quantity, Action<Outcome>? endAction) =>
        Send(Request.Post("/AllianceService/DonateItems").With("itemId", itemId).With("quantity", quantity).Authorised(), endAction);

    public void DonateRidudivToAlliance(int quantity, Action<Outcome>? endAction) =>
        Send(Request.Post("/AllianceService/DonateRidudiv").With("quantity", quantity).Signed("clientDateTime key"), endAction, reply => reply.Each<OvAlliance>(fleet => PlayerOvAlliance = fleet));

    /// <summary>Uses a room of the starbase, as each member may once in a while.</summary>
    public void InteractWithStarbaseRoom(int roomId, Action<Outcome>? endAction) =>
        Send(Request.Post("/AllianceService/InteractWithStarbaseRoom").With("roomId", roomId).Signed("clientDateTime key"), endAction, static reply =>
        {
            reply.Each<OvMainItem>(static item => ShipManager.Instance.playerOvShip?.AddItemToShip(item));
            reply.Each("UserFleetCollection", UserManager.Instance.ParseUserFleetCollection);
            reply.Each<OvUser>(UserManager.Instance.user.MapAllDataFromUser);
        });

    /// <summary>Who is changing the starbase now; only one member can.</summary>
    public void GetCurrentStarbaseUser(int starbaseUserId, Action<Outcome<OvUser>>? endAction) =>
        Send(Request.Get("/AllianceService/GetControllingStarbaseUser").With("starbaseUserId", starbaseUserId).Authorised(), endAction, static reply => reply.Find<OvUser>() ?? new());

    private void Rank(Request request, List<OvAlliance> ranking, CompletionHandler? done, [CallerMemberName] string name = "") => Send(request, ended =>
    {
        if (ended.Succeeded) done?.Invoke();
    }, reply =>
    {
        ranking.Clear();
        ranking.AddRange(reply.All<OvAlliance>());
    }, name);
}
