using Orvane.Model.Records.Regional;

namespace Orvane.Model.Records.League.Achievements;

/// <summary>What became of each reward that was asked for.</summary>
public sealed class ChinaLeagueWinAchievementRewardResult : RegionalReply
{
    public int[] notReachIds { get; set; } = [];
    public int[] alreadyReceivedIds { get; set; } = [];
    public int[] successIds { get; set; } = [];
}
