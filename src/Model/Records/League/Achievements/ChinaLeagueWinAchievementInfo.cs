using Orvane.Model.Records.Regional;

namespace Orvane.Model.Records.League.Achievements;

/// <summary>Rewards for the first win in each arena.</summary>
public sealed class ChinaLeagueWinAchievementInfo : RegionalReply
{
    public ChinaLeagueWinAchievementDesign[] InfoList { get; set; } = [];
}
