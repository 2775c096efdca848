using Orvane.Model.Rules.Fleets;

namespace Orvane.Game.Social.Fleet;

/// <summary>What the player may do on a visit to the fleet's starbase, and what they read of the rest.</summary>
public static class FleetRights
{
    public static bool Has(HelmDeed deed) => My.Place.Standing.Allows(deed);

    /// <summary>Why the player may not do it, and who may; empty when they may.</summary>
    public static string Refuse(HelmDeed deed) => Has(deed) ? ""
        : deed == HelmDeed.None ? "You can only do this aboard your own ship.".Translate()
        : $"{"You don't have permission to perform this action!".Translate()} {"This takes the rank of {0} or higher."
            .Translate(FleetRanks.NameOf(HelmRules.RankFor(deed)).Translate())}";

    /// <summary>Tells the player when their rank does not reach for it.</summary>
    public static bool Allow(HelmDeed deed)
    {
        if (Has(deed)) return true;
        AlertController.ShowAlert("Access Denied".Translate(), Refuse(deed), isError: true);
        return false;
    }

    /// <summary>The server would answer the request. Whatever it would not, nobody should have been offered.</summary>
    internal static bool Covers(string request) =>
        My.User.UserType != UserType.UserTypeAlliance || Has(HelmRules.DeedOf(request));
}
