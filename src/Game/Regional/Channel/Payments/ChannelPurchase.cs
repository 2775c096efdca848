namespace Orvane.Game.Regional.Channel.Payments;

/// <summary>Something that the player wants to pay.</summary>
/// <param name="Amount">In hundredths.</param>
/// <param name="Ext">Whose it is and what it brings: the player's id and those of the promotion and the product.</param>
/// <param name="Number">Everybody knows the payment by it, and what it brings is given once. Empty until there is one.</param>
public sealed record ChannelPurchase(string PromotionDesignId, string ProductDesignId, int Amount, string ProductId, string Ext,
    string PackageName, string Number = "");
