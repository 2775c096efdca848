using Orvane.Model.Records.League.Brawl;
using Orvane.Model.Records.Regional;

namespace Orvane.Model.Records.League.Shop;

/// <summary>What the player has of the league's currencies.</summary>
public sealed class ChinaLeagueBuyElectricArc : RegionalReply
{
    public int ElectricArc { get; set; }
    public int StarDiamond { get; set; }
}

/// <summary>How the player begins in the game for points.</summary>
public sealed class ChinaLeagueBrawlJoinGameRelust : RegionalReply
{
    public int ElectricArc { get; set; }
    public ChinaLeagueBrawlUserInfo? UserInfo { get; set; }
}
