namespace Orvane.Game.Galaxy.Merchants;

/// <summary>One offer of a merchant ship.</summary>
public sealed class GalaxyMerchantPurchase : Component;
