namespace Orvane.Game.Store.Payments;

/// <summary>
/// What a purchase of ridudiv brought: the product, the ridudiv, the promotions that it opened, and what is to be drawn anew.
/// </summary>
public sealed record RidudivPurchase(object? Product, int Ridudiv, int PromotionDesignId, List<OvPromotionDesign> Promotions,
    bool HasItems, bool HasCrew, bool HasRooms);
