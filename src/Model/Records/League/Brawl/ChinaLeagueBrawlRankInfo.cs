using Orvane.Model.Records.Regional;

namespace Orvane.Model.Records.League.Brawl;

/// <summary>The ranks of the game for points, and what they bring at its end.</summary>
public sealed class ChinaLeagueBrawlRankInfo : RegionalReply
{
    public ChinaLeagueBrawlUserInfoDesign[] UserList { get; set; } = [];
    public ChinaLeagueBrawlRankEndRewardConfig[] RewardConfigList { get; set; } = [];
    public int MyRanking { get; set; }
    public int MyBrawlScore { get; set; }
}

public sealed class ChinaLeagueBrawlRankEndRewardConfig : RewardRecord
{
    public int Season { get; set; }
    public int Ranking { get; set; }
}
