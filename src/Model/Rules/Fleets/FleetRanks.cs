using Orvane.Model.Records.Account;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Rules.Fleets;

public static class FleetRanks
{
    /// <summary>Who has only knocked at a fleet's door is no member yet.</summary>
    public static bool IsMember(this OvUser captain) => captain is { AllianceId: not 0, AllianceMembership: >= AllianceMembership.Ensign };

    public static bool IsMemberOf(this OvUser captain, int allianceId) => captain.IsMember() && captain.AllianceId == allianceId;

    /// <summary>The rank's name in English, which is the key of its texts.</summary>
    public static string NameOf(AllianceMembership rank) => rank switch
    {
        AllianceMembership.ViceAdmiral => "Vice Admiral",
        AllianceMembership.FleetAdmiral => "Fleet Admiral",
        AllianceMembership.Starbase => "None",
        _ => rank.ToString(),
    };
}
