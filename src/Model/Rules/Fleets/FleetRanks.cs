using Orvane.Model.Records.Account;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Rules.Fleets;

public static class FleetRanks
{
    /// <summary>Applicants are no members yet.</summary>
    public static bool IsMember(this OvUser captain) => captain is { AllianceId: not 0, AllianceMembership: >= AllianceMembership.Ensign };

    public static bool IsMemberOf(this OvUser captain, int allianceId) => captain.IsMember() && captain.AllianceId == allianceId;

    /// <summary>Whether an officer may give somebody of their fleet another rank. No rank at all means that they have to go.</summary>
    public static bool MayGive(this OvUser officer, AllianceMembership now, AllianceMembership rank)
    {
        AlliancePermissions rights = officer.AlliancePermissions;
        AllianceMembership own = officer.AllianceMembership;
        return own <= AllianceMembership.FleetAdmiral && now < own && rank switch
        {
            AllianceMembership.None => rights.canKick,
            AllianceMembership.Ensign when now == AllianceMembership.Candidate => rights.canApprove,
            AllianceMembership.FleetAdmiral => own == AllianceMembership.FleetAdmiral && now > AllianceMembership.Candidate,
            _ => rights.canApprove && now > AllianceMembership.Candidate && rank > AllianceMembership.Candidate && rank < own,
        };
    }

    /// <summary>The rank's name in English, which is the key of its texts.</summary>
    public static string NameOf(AllianceMembership rank) => rank switch
    {
        AllianceMembership.ViceAdmiral => "Vice Admiral",
        AllianceMembership.FleetAdmiral => "Fleet Admiral",
        AllianceMembership.Starbase => "None",
        _ => rank.ToString(),
    };
}
