using Orvane.Game.Home.Items;
using Orvane.Game.Regional.Channel;
using Orvane.Game.Store;
using Orvane.Game.Store.Bank;

namespace Orvane.Game.Battle.Scene.Results;

/// <summary>What is bought while the results are shown. Whoever has become a member sees it by themselves.</summary>
public sealed partial class VictoryPanel : IAPPurchaseInterface
{
    public void PurchaseCompleted(Product? product, OvResourceGroup reward, OvPromotionDesign? promotionDesign)
    {
        BankMenuPanel.PurchaseCompleted(product);
        BankPurchaseInfoPanel.PurchaseCompleted();
        BaseChannelSDK.Instance.InvokePayCallBack(true);
    }

    /// <summary>Thanks for a membership, for ridudiv or for a pack.</summary>
    public void PurchaseCompleted(OvResourceGroup reward, string productId, bool subscription, OvPromotionDesign? promotionDesign)
    {
        string message = subscription ? "You have successfully subscribed to Monthly Membership!".Translate()
            : productId.Contains("ridudiv", StringComparison.Ordinal) ? "{0} have been added to your account.".Translate().Replace("{0}", reward.GetFormatString()).Replace("{0}", $"{reward.quantity}")
            : "You have successfully purchased {0} pack.".Translate().Replace("{0}", $"<color=yellow>{promotionDesign?.Title ?? productId}</color>");
        AlertController.ShowAlert("Purchase Successful".Translate(), message);
        SoundManager.Instance.PlaySound("ridudiv.ogg");
    }

    public void TestPurchaseCompleted(string productId, OvResourceGroup reward, OvPromotionDesign? promotionDesign) { }
    public void PurchaseFailed(OvServerMessage error) { }
}
