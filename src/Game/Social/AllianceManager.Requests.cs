using System.Runtime.CompilerServices;
using Orvane.Game.Competition.Tournaments;

namespace Orvane.Game.Social;

/// <summary>Fleets and who belongs to them.</summary>
public sealed partial class AllianceManager
{
    /// <summary>Afterwards <see cref="GetTopAlliances"/> has the new ranking.</summary>
    public void DownloadAllianceLeaderboards(int skip, int take, Action<Outcome>? endDel) =>
        Rank(TournamentManager.Instance.IsLastTournamentPhase
            ? Request.Get("/AllianceService/ListAlliancesWithDivision")
            : Request.Get("/AllianceService/ListAlliancesByRanking").With("skip", skip).With("take", take), topAlliances, endDel);

    /// <summary>Lists fleets by the season's score. The range is one of ranks.</summary>
    public void DownloadAllianceLeaderboardsSeasonal(int from, int to, Action<Outcome>? endDel) =>
        Rank(Request.Get("/AllianceService/ListAlliancesByChampionshipScoreRanking").With("from", from).With("to", to).Authorized(),
            topAlliancesSeasonal, endDel);

    /// <summary>What the fleet's members have written is kept only when it is the player's own.</summary>
    public void DownloadAllianceMembers(Action<Outcome<FleetMembers>>? del, int allianceId, int skip, int take) =>
        Send(Request.Get("/AllianceService/ListUsers2").With("allianceId", allianceId).With("skip", skip).With("take", take)
            .Authorized(), del,
            reply =>
            {
                if (PlayerOvAlliance?.AllianceId == allianceId)
                    foreach (OvMessage line in reply.All<OvMessage>()) MessageManager.Instance.AddNewMessage(line, isPusher: false);
                List<OvUser> members = [.. reply.All<OvUser>().OrderByDescending(static member => member.AllianceMembership)
                    .ThenByDescending(static member => member.Trophy)];
                return new FleetMembers(reply.Find<OvAlliance>() ?? members.FirstOrDefault()?.Alliance, members,
                    reply["Successor"] ?? "");
            }, "ListUsers");

    public void SearchAlliances(Action<Outcome<List<OvAlliance>>>? del, string name, int skip, int take) =>
        Send(Request.Get("/AllianceService/SearchAlliances").With("name", name).With("skip", skip).With("take", take).Authorized(), del,
            static reply => reply.All<OvAlliance>());

    /// <summary>Applies for a place. Some fleets take everybody at once, others want to think about it.</summary>
    public void JoinAlliance(Action<Outcome<OvAlliance>>? del, int allianceId)
    {
        AllianceMembership rank = AllianceMembership.Candidate;
        Request request = Request.Post("/AllianceService/JoinAlliance").With("allianceId", allianceId).Authorized();
        Send(request, ended => Enter(del, rank)(ended), reply =>
        {
            rank = reply.Find<OvUser>()?.AllianceMembership ?? rank;
            return reply.Find<OvAlliance>();
        });
    }

    /// <param name="isLast">The player knows that the fleet disbands.</param>
    public void LeaveAlliance(Action<Outcome>? del, bool isLast = true) =>
        Send(Request.Post("/AllianceService/LeaveAlliance").With("isLast", isLast).Authorized(), ended =>
        {
            if (ended.Succeeded) ResetCurrentAlliance();
            del?.Invoke(ended);
        });

    /// <summary>Founds a fleet, whose admiral the player is then.</summary>
    public void CreateAlliance(Action<Outcome<OvAlliance>>? del, string allianceName, int allianceSpriteId,
        int minTrophyRequired, bool requiresApproval) =>
        Send(Request.Post("/AllianceService/CreateAlliance2").With("allianceName", allianceName).With("allianceSpriteId", allianceSpriteId)
            .With("minTrophyRequired", minTrophyRequired)
            .With("requiresApproval", requiresApproval).Authorized(), Enter(del, AllianceMembership.FleetAdmiral),
            static reply => reply.Find<OvAlliance>());

    /// <summary>The fleet's rules are to be as this record says.</summary>
    public void UpdateAlliance(OvAlliance fleet, Action<Outcome>? endAction) =>
        Send(Request.Post("/AllianceService/UpdateAlliance2").With("allianceId", fleet.AllianceId).With("allianceName", fleet.AllianceName)
            .With("allianceDescription", fleet.AllianceDescription)
            .With("allianceCountryCode", fleet.AllianceCountryCode).With("allianceSpriteId", fleet.AllianceSpriteId)
            .With("minTrophyRequired", fleet.MinTrophyRequired)
            .With("minScoreContribution", fleet.MinScoreContribution).With("requiresApproval", fleet.RequiresApproval).Authorized(),
            endAction);

    public void ApproveMember(int applicantUserId, Action<Outcome>? endAction) =>
        Send(Request.Post("/AllianceService/ApproveApplicant").With("applicantUserId", applicantUserId).Authorized(), endAction);

    /// <summary>Another rank of theirs is under way.</summary>
    public static bool IsRanking(int userId) => Errand.IsAbout((nameof(SetMembership), userId));

    /// <summary>No rank at all takes the member out of the fleet.</summary>
    /// <param name="seen">The rank from which the player begins: meanwhile somebody else may have given them another one.</param>
    public void SetMembership(int userId, AllianceMembership allianceMembership, AllianceMembership seen, Action<Outcome>? endAction) =>
        Send(Request.Post("/AllianceService/SetMembership").With("userId", userId)
            .With("allianceMembership", allianceMembership).With("seen", seen).About((nameof(SetMembership), userId)).Authorized(),
            endAction);

    public void GetAllianceUser(int userId, Action<Outcome<OvUser>>? endAction) =>
        Send(Request.Get("/AllianceService/GetUser").With("userId", userId).Authorized(), endAction, static reply => reply.Find<OvUser>());

    private Action<Outcome<OvAlliance>> Enter(Action<Outcome<OvAlliance>>? del, AllianceMembership rank) => ended =>
    {
        if (ended.Succeeded) Belong(ended.Value, rank);
        del?.Invoke(ended);
    };

    private void Rank(Request request, List<OvAlliance> ranking, Action<Outcome>? done, [CallerMemberName] string name = "") =>
        Send(request, done, reply =>
        {
            if (reply.IsRefused) return;
            ranking.Clear();
            ranking.AddRange(reply.All<OvAlliance>());
        }, name);
}
