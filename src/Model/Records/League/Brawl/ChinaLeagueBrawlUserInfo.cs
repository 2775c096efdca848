using Orvane.Model.Records.Regional;

namespace Orvane.Model.Records.League.Brawl;

/// <summary>How the player stands in the game for points.</summary>
public sealed class ChinaLeagueBrawlUserInfo : RegionalReply
{
    public ChinaLeagueBrawlUserInfoDesign? UserInfo { get; set; }
    public int ElectricArc { get; set; }
    public int StarDiamond { get; set; }

    /// <summary>0 outside the ranks.</summary>
    public int Ranking { get; set; }
}

public sealed class ChinaLeagueBrawlUserInfoDesign : LeagueFighter
{
    public int Season { get; set; }
    public string? CreateTime { get; set; }
    public int ConsecutiveFailTimes { get; set; }
    public int ProtectTimes { get; set; }

    /// <summary>Without points the player can't attack.</summary>
    public int BrawlScore { get; set; }

    public int RebornTimes { get; set; }
}
