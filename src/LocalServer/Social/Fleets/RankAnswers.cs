using Orvane.Model.Records.Account;
using Orvane.Model.Rules.Fleets;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>Who decides about whom: those who rank higher about those below them.</summary>
internal static class RankAnswers
{
    [Serves("/AllianceService/ApproveApplicant", Root = "ApproveMember")]
    private static Reply Approve(Player player, int applicantUserId) => 
        DecideRank(player, applicantUserId, AllianceMembership.Ensign, AllianceMembership.Candidate);

    /// <summary>No rank at all means that they have to go.</summary>
    /// <param name="seen">The member's rank as the officer has seen it.</param>
    [Serves("/AllianceService/SetMembership")]
    private static Reply SetRank(Player player, int userId, AllianceMembership allianceMembership, AllianceMembership? seen = null) =>
        DecideRank(player, userId, allianceMembership, seen);

    private static Reply DecideRank(Player player, int memberId, AllianceMembership rank, AllianceMembership? seen)
    {
        World world = player.World;
        OvUser officer = Helm.CaptainOf(player)!;
        if (officer.AllianceId == 0 || memberId == officer.Id || People.Find(world, memberId) is not { } member
            || member.AllianceId != officer.AllianceId)
            throw new Refusal("This captain isn't in your fleet.");
        // Another officer may have let in whom this one turns away.
        if (seen != null && member.AllianceMembership != seen) throw new Refusal("That has changed meanwhile.");
        if (!officer.MayGive(member.AllianceMembership, rank)) throw new Refusal(Members.Denied);
        if (!member.IsMember() && rank != AllianceMembership.None
            && FleetAnswers.Find(world, member.AllianceId).NumberOfMembers >= FleetSizes.MostMembers)
            throw new Refusal("This fleet is full.");
        // Somebody who was promoted and demoted in one breath has nothing to hear of.
        if (member.AllianceMembership == rank) return new();
        Members.Promote(world, officer, member, rank);
        // There is one admiral at a time.
        if (rank == AllianceMembership.FleetAdmiral) Members.Promote(world, officer, officer.Copy(), AllianceMembership.ViceAdmiral);
        return new();
    }
}
