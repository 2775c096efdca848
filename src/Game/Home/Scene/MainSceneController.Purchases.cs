using Orvane.Game.Store;

namespace Orvane.Game.Home.Scene;

/// <summary>What the player has bought for money while they were here.</summary>
public partial class MainSceneController : IAPPurchaseInterface
{
    public void PurchaseCompleted(Product? product, OvResourceGroup reward, OvPromotionDesign? promotionDesign) => Pending.Note();
    public void TestPurchaseCompleted(string productId, OvResourceGroup reward, OvPromotionDesign? promotionDesign) => Pending.Note();
    public void PurchaseFailed(OvServerMessage error) => Pending.Note();
}
