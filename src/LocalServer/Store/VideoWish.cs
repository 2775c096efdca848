using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>What a player wants to have for the next video that they watch.</summary>
public sealed class VideoWish : OvObject
{
    /// <summary>The id of the player.</summary>
    [Wire] public int VideoWishId { get; set; }

    [Wire] public RewardVideoIntention Intention { get; set; }

    /// <summary>The id of the room, research ... that it is for.</summary>
    [Wire] public int Argument { get; set; }

    [Wire] public DateTime WishDate { get; set; }
}
