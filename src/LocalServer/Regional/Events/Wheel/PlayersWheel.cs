namespace Orvane.LocalServer;

/// <summary>A player's prize wheel, as long as the activity lasts.</summary>
public sealed class PlayersWheel : OvObject, IOfRound
{
    [Wire] public int PlayersWheelId { get; set; }
    [Wire] public DateTime Begin { get; set; }

    /// <summary>The prizes in their places, and how often each was won.</summary>
    [Wire] public List<int> PrizeIds { get; set; } = [];

    [Wire] public List<int> WonCounts { get; set; } = [];

    [Wire] public int Draws { get; set; }

    /// <summary>When the player last had new prizes without paying.</summary>
    [Wire] public DateTime FreeDate { get; set; }
}
