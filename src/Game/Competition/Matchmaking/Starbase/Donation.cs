using Orvane.Game.Net.Account;

namespace Orvane.Game.Competition.Matchmaking.Starbase;

/// <summary>Something that the player can give to their fleet; without an item, ridudiv.</summary>
public sealed record Donation(OvItem? Item)
{
    public int Available => Item?.QuantityAvailable ?? UserManager.Instance.user.Credits;
    public string Name => Item?.ItemDesign?.ItemDesignName ?? "Ridudiv".Translate();
}
