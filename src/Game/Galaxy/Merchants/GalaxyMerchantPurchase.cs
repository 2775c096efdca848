namespace Orvane.Game.Galaxy.Merchants;

/// <summary>One offer of a merchant ship.</summary>
public sealed class GalaxyMerchantPurchase : Component
{
    /// <summary>An offer for members asks others to become one.</summary>
    public void InitializePurchase(OvResourceGroup reward, OvResourceGroup cost, int index, Action? action, bool isVIP) => Pending.Note();

    /// <summary>The text says why the offer can't be bought.</summary>
    public void SetPurchaseState(bool isPurchasable, string disabledString) => Pending.Note();
}
