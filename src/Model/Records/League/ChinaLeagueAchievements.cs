using Orvane.Model.Records.Regional;

namespace Orvane.Model.Records.League;

/// <summary>Rewards for so many battles. Their State is 1 when they wait, 2 when the player has them.</summary>
public sealed class ChinaLeagueBattleAchievementInfo : RegionalReply
{
    public ChinaLeagueBattleAchievementDesign[] InfoList { get; set; } = [];
}

public sealed class ChinaLeagueBattleAchievementDesign : LeagueAchievement
{
    public int BattleAchievementId { get; set; }
    public int Amount { get; set; }
}

/// <summary>Rewards for the first win in each arena.</summary>
public sealed class ChinaLeagueWinAchievementInfo : RegionalReply
{
    public ChinaLeagueWinAchievementDesign[] InfoList { get; set; } = [];
}

public sealed class ChinaLeagueWinAchievementDesign : LeagueAchievement
{
    public int WinAchievementId { get; set; }

    /// <summary>The arena.</summary>
    public int Ranking { get; set; }
}

/// <summary>What became of each reward that was asked for.</summary>
public sealed class ChinaLeagueWinAchievementRewardResult : RegionalReply
{
    public int[] notReachIds { get; set; } = [];
    public int[] alreadyReceivedIds { get; set; } = [];
    public int[] successIds { get; set; } = [];
}

/// <summary>One of them can also be a reply of its own.</summary>
public abstract class LeagueAchievement : RewardRecord, IRegionalReply
{
    public const int Waiting = 1, Taken = 2;

    public int State { get; set; }
    public int errorCode { get; set; }
    public string? errorMessage { get; set; }
}
