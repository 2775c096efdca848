namespace Orvane.Game.Store.Offers;

/// <summary>What members get, and how to become one.</summary>
public sealed class SubscriptionInfoPanel : MenuPanel
{
    /// <summary>To be called before the panel is shown. The callback hears false when a purchase starts and true when it has ended.</summary>
    public void InitJoinButton(Action<bool>? purchaseButtonCallback) => Pending.Note();
}
