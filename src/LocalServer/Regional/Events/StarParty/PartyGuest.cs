namespace Orvane.LocalServer;

/// <summary>A player at the star party, as long as it lasts.</summary>
public sealed class PartyGuest : OvObject, IOfRound
{
    [Wire] public int PartyGuestId { get; set; }
    [Wire] public DateTime Begin { get; set; }

    /// <summary>0 before they have chosen one.</summary>
    [Wire] public int Element { get; set; }

    /// <summary>Wishes with a choice, and which reward they have picked for each, from 0.</summary>
    [Wire] public List<int> PickedWishIds { get; set; } = [];

    [Wire] public List<int> PickedRewards { get; set; } = [];

    /// <summary>Wishes that came true.</summary>
    [Wire] public List<int> WishedIds { get; set; } = [];

    /// <summary>The player watches the meteor shower.</summary>
    [Wire] public bool IsWatching { get; set; }

    [Wire] public bool HasPrize { get; set; }
}
