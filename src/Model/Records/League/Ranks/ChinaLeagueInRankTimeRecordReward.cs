using Orvane.Model.Records.Regional;

namespace Orvane.Model.Records.League.Ranks;

/// <summary>The next reward for holding an arena, after one was taken.</summary>
public sealed class ChinaLeagueInRankTimeRecordReward : RegionalReply
{
    public ChinaLeagueInRankTimeRecord? Info { get; set; }
}
