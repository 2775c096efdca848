using Orvane.Game.Regional.Channel;
using Orvane.Game.Regional.LiveOps;
using Orvane.Game.Regional.LiveOps.Popups;
using Orvane.Game.Store;
using Orvane.Game.Store.Bank;
using Orvane.Model.Shared.Helper;

namespace Orvane.Game.Regional.Novice.Offers;

/// <summary>Offers to a player who has lost.</summary>
public sealed class ChinaDefeatGiftPanel : MenuPanel
{
    public int[] promotionDesignList = [];

    /// <summary>The first defeat, or several in a row.</summary>
    public GiftPopUpSourceEnum panelEnum;

    /// <summary>How many in a row; none for the first one.</summary>
    public RepeatedDefeatsNumGiftListDesign? repeatedDefeatsNumGiftListDesign;

    private ScrollList bankMenuSpecialContainer = null!;

    /// <summary>In the order of the bank's packs. What has been bought is gone.</summary>
    private OvPromotionDesign[] Offers
    {
        get
        {
            OvPromotionDesign[] valid = [.. promotionDesignList.Select(PromotionManager.Instance.GetValidPromotionByPromotionDesignId).OfType<OvPromotionDesign>()];
            return [.. PurchaseMaskHelper.ProductIdArray.SelectMany(pack => valid.Where(offer => offer.PackId == pack))];
        }
    }

    protected override void Start() => Follow(() => string.Join(' ', Offers.Select(static offer => offer.PromotionDesignId)),
        _ => bankMenuSpecialContainer.Show(Offers.Select(offer => new BankOffer(offer.PackId, offer) { Ordered = () => Buy(offer) })), 1);

    private void Buy(OvPromotionDesign offer)
    {
        ReportPurchase(offer.PromotionDesignId);
        BankPurchaseInfoPanel.Open(new BankOffer(offer.PackId, offer));
    }

    private void ReportPurchase(int promotion)
    {
        string condition = repeatedDefeatsNumGiftListDesign is { } step ? $"l>={step.repeatedDefeatsLevel}&&t={step.times}" : $"l<{ActivityManager.Instance.giftPopUpConfigData?.firstBattleFailureLevel}&&t=1";
        BaseChannelSDK.Instance.ReportGiftPopUpBuriedPoint(GiftPopUpEnum.DefeatGift, panelEnum, condition, $"{promotion}", BuriedPointEnum.ClickGiftPopUP);
    }
}
