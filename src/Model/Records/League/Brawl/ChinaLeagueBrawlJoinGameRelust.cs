using Orvane.Model.Records.Regional;

namespace Orvane.Model.Records.League.Brawl;

/// <summary>How the player begins in the game for points.</summary>
public sealed class ChinaLeagueBrawlJoinGameRelust : RegionalReply
{
    public int ElectricArc { get; set; }
    public ChinaLeagueBrawlUserInfo? UserInfo { get; set; }
}
