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

/// <summary>The pool of prizes, and its parts.</summary>
public sealed class ChinaLeagueMainRewardInfo
{
    public int TotalPoolRidudiv { get; set; }
    public int PoolRidudiv1 { get; set; }
    public int PoolRidudiv2 { get; set; }
    public int PoolRidudiv3 { get; set; }
}

public sealed class ChinaLeagueMainUserInfo : LeagueFighter
{
    public int Ranking { get; set; }
    public int TopRanking { get; set; }
    public string? LastDefendTime { get; set; }
    public string? InRankTime { get; set; }

    /// <summary>1 while somebody attacks them.</summary>
    public int BattleState { get; set; }
}

/// <summary>A grade, which is reached by battles.</summary>
public sealed class ChinaLeagueConsumeAchievementSetting : RewardRecord
{
    public int ConsumeAchievementId { get; set; }
    public int ChallengePointCount { get; set; }
    public int IconId { get; set; }
    public string? GradeName { get; set; }
}

public sealed class ChinaLeaguePointSettingsDesign : RewardRecord
{
    public int Id { get; set; }
    public int Ranking { get; set; }
    public int InRankPoint { get; set; }
    public int OutRankPoint { get; set; }
    public int HonorPoint { get; set; }
    public int Season { get; set; }
}
