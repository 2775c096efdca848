using Orvane.Game.Regional.LiveOps.Tables;

namespace Orvane.Game.Regional.Events.DysonSphere;

public sealed class DysonSphereInfo : ActivityReply<DysonSphereInfoMsg>;

public sealed class DysonSphereInfoMsg
{
    public DysonSphereUserInfo? Info { get; set; }

    /// <summary>The ids of the levels whose rewards the player has got.</summary>
    public string[] rewardedUpgrade { get; set; } = [];

    public string[] rewardedMature { get; set; } = [];
}

public sealed class DysonSphereUserInfo
{
    public int UserId { get; set; }
    public int Exp { get; set; }
    public int MaxExp { get; set; }
    public int Coin { get; set; }
    public int curLevel { get; set; }

    /// <summary>The chosen element, from 1; 0 before the player has chosen.</summary>
    public int LuckyElements { get; set; }
}
