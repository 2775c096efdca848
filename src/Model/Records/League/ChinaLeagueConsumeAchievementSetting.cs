/*
 * Describes one grade by its name, icon and ChallengePointCount, on top of what RewardRecord holds
 * for its reward.
 */
using Orvane.Model.Records.Regional;

namespace Orvane.Model.Records.League;

/// <summary>A grade, which is reached by battles.</summary>
public sealed class ChinaLeagueConsumeAchievementSetting : RewardRecord
{
    public int ConsumeAchievementId { get; set; }
    public int ChallengePointCount { get; set; }
    public int IconId { get; set; }
    public string? GradeName { get; set; }
}
