using Orvane.Game.Net.Account;
using Orvane.Model.Rules.Fleets;

namespace Orvane.Game.Social.Fleet;

/// <summary>What the player may do on a visit to the fleet's starbase. At home everything is theirs.</summary>
public static class FleetRights
{
    public static bool Has(HelmDeed deed) => !UserManager.stationLogin || Reaches(HelmRules.RankFor(deed));

    /// <summary>Why the player may not do it, with the rank that may; empty when they may.</summary>
    public static string Refuse(HelmDeed deed) =>
        Has(deed) ? "" : "This takes the rank of {0} or higher.".Translate(NameOfRank(deed));

    /// <summary>Tells the player when their rank does not reach for it.</summary>
    public static bool Allow(HelmDeed deed)
    {
        if (Has(deed)) return true;
        AlertController.ShowAlert("Access Denied".Translate(), Refuse(deed), isError: true);
        return false;
    }

    public static string NameOfRank(HelmDeed deed) => FleetRanks.NameOf(HelmRules.RankFor(deed)).Translate();

    /// <summary>The server would answer the request. Whatever it would not, nobody should have been offered.</summary>
    internal static bool Covers(string request) =>
        !UserManager.stationLogin || HelmRules.DeedOf(request) is { } deed && Reaches(HelmRules.RankFor(deed));

    private static bool Reaches(AllianceMembership rank) => UserManager.OriginalOvUser is { } visitor && visitor.AllianceMembership >= rank;
}
