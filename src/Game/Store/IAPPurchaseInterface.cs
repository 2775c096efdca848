namespace Orvane.Game.Store;

/// <summary>A screen that hears how a purchase ended.</summary>
public interface IAPPurchaseInterface
{
    void TestPurchaseCompleted(string productId, OvResourceGroup amountGained, OvPromotionDesign? promotionDesign);
    void PurchaseFailed(string error);
}
