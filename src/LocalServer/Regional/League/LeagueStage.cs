namespace Orvane.LocalServer;

/// <summary>A reward for so many challenges in a season.</summary>
public sealed class LeagueStage : OvObject
{
    [Wire] public int LeagueStageId { get; set; }
    [Wire] public int Amount { get; set; }
    [Wire] public string RewardString { get; set; } = "";
}
