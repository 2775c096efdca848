namespace Orvane.LocalServer;

/// <summary>A place of the league's ladder, and what it brings.</summary>
public sealed class Arena : OvObject
{
    /// <summary>The arena's number: 1 is the highest.</summary>
    [Wire] public int ArenaId { get; set; }

    /// <summary>What a challenge costs.</summary>
    [Wire] public int ElectricArcs { get; set; }

    /// <summary>The honor for each hour in which somebody holds the arena.</summary>
    [Wire] public int Honor { get; set; }

    /// <summary>The reward for whoever has the most honor there when the season ends.</summary>
    [Wire] public string RewardString { get; set; } = "";

    [Wire] public string FirstWinRewardString { get; set; } = "";

    /// <summary>The reward for the same place among those who fight for points.</summary>
    [Wire] public string BrawlRewardString { get; set; } = "";
}
