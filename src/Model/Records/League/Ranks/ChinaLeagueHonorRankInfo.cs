using Orvane.Model.Records.Regional;

namespace Orvane.Model.Records.League.Ranks;

/// <summary>Who has the most honor in each arena.</summary>
public sealed class ChinaLeagueHonorRankInfo : RegionalReply
{
    public ChinaLeagueHonorRankDesign[] RankList { get; set; } = [];

    /// <summary>The player's honor in each arena, that of the first arena first.</summary>
    public int[] SelfHonorPointList { get; set; } = [];
}

public sealed class ChinaLeagueHonorRankDesign : RewardRecord
{
    public int UserId { get; set; }
    public int Area { get; set; }
    public int AreaRanking { get; set; }
    public string? UserName { get; set; }
    public int HonorPoint { get; set; }
}
