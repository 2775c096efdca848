using Orvane.Model.Records.League.Brawl;
using Orvane.Model.Records.Regional;

namespace Orvane.Model.Records.League;

/// <summary>The two games of the league, and the player's means for them.</summary>
public sealed class ChinaLeagueMainData : RegionalReply
{
    public ChinaLeagueData? LeagueSetting { get; set; }

    /// <summary>1 when the player has joined.</summary>
    public int LeagueGameJoinState { get; set; }

    public ChinaLeagueBrawlData? BrawlSetting { get; set; }
    public int BrawGameJoinState { get; set; }

    /// <summary>How many arcs a diamond buys.</summary>
    public int ExchangeElectricArcCount { get; set; }

    public int ElectricArc { get; set; }
    public int StarDiamond { get; set; }

    /// <summary>1 while there is a league.</summary>
    public int IsOpen { get; set; }
}
