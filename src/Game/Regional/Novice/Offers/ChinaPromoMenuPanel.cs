using Orvane.Game.Regional.LiveOps;
using Orvane.Game.Store;
using Orvane.Game.Store.Offers;
using Orvane.Game.Store.Payments;

namespace Orvane.Game.Regional.Novice.Offers;

/// <summary>
/// An offer that can be bought on the spot, in the regional edition: the one for new players, or the one that opens by itself.
/// </summary>
public sealed class ChinaPromoMenuPanel : PromoPanel
{
    protected override OvPromotionDesign Usual =>
        (ActivityManager.Instance is { isShowFirstPurchase: true, isHaveFirstPurchase: true }
            ? PromotionManager.Instance.GetValidSplashFirstPurchasePromotion() : null) ?? base.Usual;

    protected override string OkText => Till.LabelOf(Subject);

    public override void OkButtonClicked() => Till.Buy(Subject.ProductKey, Subject, this.WhileHere(bought =>
    {
        if (bought.Succeeded) HandleClose();
    }));

    protected override void OnDestroy() => ActivityManager.Instance.isShowFirstPurchase = false;
}
