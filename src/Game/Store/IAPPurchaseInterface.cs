namespace Orvane.Game.Store;

/// <summary>A screen that hears how a purchase ended.</summary>
public interface IAPPurchaseInterface
{
    void PurchaseCompleted(Product? product, OvResourceGroup reward, OvPromotionDesign? promotionDesign);

    /// <summary>The same for a purchase without a store.</summary>
    void TestPurchaseCompleted(string productId, OvResourceGroup reward, OvPromotionDesign? promotionDesign);

    void PurchaseFailed(OvServerMessage error);
}
