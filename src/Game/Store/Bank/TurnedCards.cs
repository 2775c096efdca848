namespace Orvane.Game.Store.Bank;

/// <summary>What lies beside each other with its back up. It stays so while the cards serve for other offers.</summary>
public sealed class TurnedCards : Component
{
    public HashSet<(string ProductId, OvPromotionDesign? Promotion)> Offers { get; } = [];
}
