using Orvane.Game.Net.Account;

namespace Orvane.Game.Social.Fleet;

/// <summary>What the player may do on a visit to the fleet's starbase. At home everything is theirs.</summary>
public static class FleetRights
{
    public static bool Has(Func<AlliancePermissions, bool> right) =>
        !UserManager.stationLogin || UserManager.OriginalOvUser is { } visitor && right(visitor.AlliancePermissions);

    /// <summary>Tells the player when their rank does not reach for it.</summary>
    public static bool Allow(Func<AlliancePermissions, bool> right)
    {
        if (Has(right)) return true;
        AlertController.ShowAlert("Access Denied".Translate(),
            "You don't have permission to perform this action!".Translate(), isError: true);
        return false;
    }
}
