/*
 * Ties a reward's inherited State to an Amount of battles.
 */
namespace Orvane.Model.Records.League.Achievements;

public sealed class ChinaLeagueBattleAchievementDesign : LeagueAchievement
{
    public int BattleAchievementId { get; set; }
    public int Amount { get; set; }
}
