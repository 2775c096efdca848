using System.Xml.Linq;
using Orvane.Model.Records.Account;

namespace Orvane.Headless;

/// <summary>Players who lead a fleet of their own.</summary>
public static class Fleets
{
    private const int Price = 1500;

    /// <summary>Founds one, with the price from nowhere. The reply is the server's.</summary>
    public static XElement Found(this Player player, string name)
    {
        player.Change<OvUser>(static user => user.Credits += Price);
        return player.Ask("/AllianceService/CreateAlliance2", ("allianceName", name),
            ("allianceSpriteId", player.See(static own => own.World.Setting.AllianceBadgeSpriteIds[^1])),
            ("minTrophyRequired", 0), ("requiresApproval", false));
    }
}
