using Orvane.Model.Records.Regional;

namespace Orvane.Model.Records.League.Achievements;

/// <summary>Rewards for so many battles. Their State is 1 when they wait, 2 when the player has them.</summary>
public sealed class ChinaLeagueBattleAchievementInfo : RegionalReply
{
    public ChinaLeagueBattleAchievementDesign[] InfoList { get; set; } = [];
}
