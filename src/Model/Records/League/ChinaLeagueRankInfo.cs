using Orvane.Model.Records.Regional;

namespace Orvane.Model.Records.League;

/// <summary>The arenas of the ladder with their holders, and what holding one brings.</summary>
public sealed class ChinaLeagueRankInfo : RegionalReply
{
    public ChinaLeagueRankDesign[] RankList { get; set; } = [];

    /// <summary>The next reward for time in the ranks; null when nothing waits.</summary>
    public ChinaLeagueInRankTimeRecord? InRankTimeRecord { get; set; }

    /// <summary>The next honour for the arena that the player holds; null without one.</summary>
    public ChinaHonorInRankTimeRecord? HonorInrankTimeRecord { get; set; }

    public ChinaAreaHonorInfoDesign[] AreaHonorInfos { get; set; } = [];
    public int InRankTimeRecordCount { get; set; }

    /// <summary>The player's honour in each arena, that of the first arena first.</summary>
    public int[] SelfHonorPointList { get; set; } = [];
}

public sealed class ChinaLeagueInRankTimeRecord : RewardRecord
{
    public int InRankTimeRecordId { get; set; }
    public int UserId { get; set; }
    public int InRankTimeRewardId { get; set; }
    public int State { get; set; }
    public string? MeetTime { get; set; }
    public int Ranking { get; set; }
}

/// <summary>The next reward, after one was taken.</summary>
public sealed class ChinaLeagueInRankTimeRecordReward : RegionalReply
{
    public ChinaLeagueInRankTimeRecord? Info { get; set; }
}

public sealed class ChinaHonorInRankTimeRecord
{
    public int HonorUnRankTimestamp { get; set; }
    public int Id { get; set; }
    public int UserId { get; set; }

    /// <summary>The arena.</summary>
    public int Ranking { get; set; }

    public int AddQuantity { get; set; }

    /// <summary>When it arrives.</summary>
    public string? GotTime { get; set; }

    public int SourceType { get; set; }
}

/// <summary>Somebody who has won honour in an arena.</summary>
public sealed class ChinaAreaHonorInfoDesign
{
    public int UserId { get; set; }
    public int Area { get; set; }
    public int AreaRanking { get; set; }
    public string? UserName { get; set; }
    public int HonorPoint { get; set; }
    public string? RewardString { get; set; }
}
