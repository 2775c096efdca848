namespace Orvane.Game.Galaxy.Panels;

public sealed partial class GalaxyMerchantPurchase
{
    /// <summary>Called when the player has become a member.</summary>
    public void SubscriptionComplete()
    {
        UpdateUI();
        purchaseAction?.Invoke();
    }
}
