using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Rules.Fleets;

public static class FleetRanks
{
    /// <summary>The rank's name in English, which is the key of its texts.</summary>
    public static string NameOf(AllianceMembership rank) => rank switch
    {
        AllianceMembership.ViceAdmiral => "Vice Admiral",
        AllianceMembership.FleetAdmiral => "Fleet Admiral",
        AllianceMembership.Starbase => "None",
        _ => rank.ToString(),
    };
}
