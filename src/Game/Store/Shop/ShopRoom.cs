namespace Orvane.Game.Store.Shop;

/// <summary>Something in the list of the room shop: a new room, or what a room of the player can become.</summary>
public sealed record ShopRoom(RoomDesign Design)
{
    /// <summary>How many may be built; null for an upgrade.</summary>
    public OvRoomDesignPurchase? Offer { get; init; }

    /// <summary>The room that would become it, and its looks.</summary>
    public OvRoom? From { get; init; }

    public Skin? Skin { get; init; }

    /// <summary>The ship is large enough for it.</summary>
    public bool IsReached { get; init; } = true;

    public bool IsGuidedTo { get; init; }
}
