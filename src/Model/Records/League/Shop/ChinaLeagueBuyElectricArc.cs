using Orvane.Model.Records.Regional;

namespace Orvane.Model.Records.League.Shop;

/// <summary>What the player has of the league's currencies.</summary>
public sealed class ChinaLeagueBuyElectricArc : RegionalReply
{
    public int ElectricArc { get; set; }
    public int StarDiamond { get; set; }
}
