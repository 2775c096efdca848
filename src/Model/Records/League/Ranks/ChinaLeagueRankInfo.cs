using Orvane.Model.Records.Regional;

namespace Orvane.Model.Records.League.Ranks;

/// <summary>The arenas of the ladder with their holders, and what holding one brings.</summary>
public sealed class ChinaLeagueRankInfo : RegionalReply
{
    public ChinaLeagueRankDesign[] RankList { get; set; } = [];

    /// <summary>The next reward for time in the ranks; null when nothing waits.</summary>
    public ChinaLeagueInRankTimeRecord? InRankTimeRecord { get; set; }

    /// <summary>The next honor for the arena that the player holds; null without one.</summary>
    public ChinaHonorInRankTimeRecord? HonorInrankTimeRecord { get; set; }

    public ChinaAreaHonorInfoDesign[] AreaHonorInfos { get; set; } = [];
    public int InRankTimeRecordCount { get; set; }

    /// <summary>The player's honor in each arena, that of the first arena first.</summary>
    public int[] SelfHonorPointList { get; set; } = [];
}
