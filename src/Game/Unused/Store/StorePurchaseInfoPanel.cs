using Orvane.Game.Store.Bank;

namespace Orvane.Game.Store;

/// <summary>Shows a pack of another store closely, as the bank does with its own.</summary>
public static class StorePurchaseInfoPanel
{
    /// <param name="chosen">The player picks a pack for a purchase that they have made: this takes it, and nothing is sold.</param>
    public static BankPurchaseInfoPanel? InitializeInfo(string packId, OvPromotionDesign? promotionDesign = null, Action? chosen = null) =>
        BankPurchaseInfoPanel.Open(new BankOffer(packId, promotionDesign) { Chosen = chosen });
}
