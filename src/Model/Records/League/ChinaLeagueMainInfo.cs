using Orvane.Model.Records.Regional;

namespace Orvane.Model.Records.League;

/// <summary>How a player stands in the game for a place in the ranks.</summary>
public sealed class ChinaLeagueMainInfo : RegionalReply
{
    public ChinaLeagueMainRewardInfo? RewardInfo { get; set; }
    public ChinaLeagueMainUserInfo? UserInfo { get; set; }
    public int NewRanking { get; set; }
    public ChinaLeagueConsumeAchievementSetting? Grade { get; set; }

    /// <summary>What each place brings.</summary>
    public ChinaLeaguePointSettingsDesign[] LeaguePointSettings { get; set; } = [];

    public int CurrentGradePoint { get; set; }
    public int NextGradeNeedPoint { get; set; }
    public int ElectricArc { get; set; }
    public int StarDiamond { get; set; }
    public int FirstWinCount { get; set; }
    public int CaptainCharacterDesignId { get; set; }
}
