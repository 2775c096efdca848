using System.Runtime.CompilerServices;
using Orvane.Game.Competition.Tournaments;
using Orvane.Game.Net.Transport.Requests;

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

    /// <summary>The callback gets the fleet, or none and what went wrong.</summary>
    public void JoinAlliance(Action<OvAlliance?, string>? del, int allianceId)
    {
        Pending.Note();
        del?.Invoke(null, Pending.Failure);
    }

    /// <summary>Lends a crew member to the fleet.</summary>
    public void DonateCharacter(int characterId, Action<Outcome>? endAction) => Pending.Fail(endAction);

    /// <summary>The crew that members have lent.</summary>
    public void DownloadAllianceDonatedCharacters(Action<List<OvMainCharacter>>? del, int allianceId, int skip, int take)
    {
        Pending.Note();
        del?.Invoke([]);
    }

    public void DonateItemsToAlliance(int itemId, int quantity, Action<Outcome>? endAction) => Pending.Fail(endAction);
    public void DonateRidudivToAlliance(int quantity, Action<Outcome>? endAction) => Pending.Fail(endAction);

    /// <summary>Uses a room of the starbase, as each member may once in a while.</summary>
    public void InteractWithStarbaseRoom(int roomId, Action<Outcome>? endAction) => Pending.Fail(endAction);

    /// <summary>Who is changing the starbase now; only one member can.</summary>
    public void GetCurrentStarbaseUser(int starbaseUserId, Action<Outcome<OvUser>>? endAction) => Pending.Fail(endAction);

    private void Rank(Request request, List<OvAlliance> ranking, CompletionHandler? done, [CallerMemberName] string name = "") => Send(request, ended =>
    {
        if (ended.Succeeded) done?.Invoke();
    }, reply =>
    {
        ranking.Clear();
        ranking.AddRange(reply.All<OvAlliance>());
    }, name);
}
