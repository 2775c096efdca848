namespace Orvane.LocalServer;

/// <summary>A season whose gift a player has got.</summary>
public sealed class SeasonGift : OvObject
{
    [Wire] public int SeasonGiftId { get; set; }

    /// <summary>The id of the player's page in the season.</summary>
    [Wire] public int UserSeasonId { get; set; }
}
