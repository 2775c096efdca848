namespace Orvane.Game.Regional.Novice.Offers;

/// <summary>What members get, and how to become one, in the regional edition.</summary>
public sealed class ChinaMemberSubscriptionPanel : MenuPanel
{
    /// <summary>Hears false when a purchase starts, and true when it has ended or the panel closes.</summary>
    public Action<bool>? purchaseCallback;
}
