/*
 * Ties a reward's inherited State to the arena it is for.
 */
namespace Orvane.Model.Records.League.Achievements;

public sealed class ChinaLeagueWinAchievementDesign : LeagueAchievement
{
    public int WinAchievementId { get; set; }

    /// <summary>The arena.</summary>
    public int Ranking { get; set; }
}
