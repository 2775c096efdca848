namespace Orvane.LocalServer;

/// <summary>A player was asked for a good word about the game, and has been thanked.</summary>
public sealed class FiveStars : OvObject
{
    [Wire] public int FiveStarsId { get; set; }
    [Wire] public DateTime RewardDate { get; set; }
}
