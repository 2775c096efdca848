namespace Orvane.LocalServer;

/// <summary>A player was asked to write about the game, and has been thanked.</summary>
public sealed class Praise : OvObject
{
    [Wire] public int PraiseId { get; set; }
    [Wire] public DateTime RewardDate { get; set; }
}
