using Orvane.Game.Regional.Channel;
using Orvane.Game.Regional.LiveOps;
using Orvane.Game.Regional.LiveOps.Popups;
using Orvane.Game.Store;
using Orvane.Game.Store.Bank;
using Orvane.Game.Store.Offers;
using Orvane.Model.Rules.Offers;

namespace Orvane.Game.Regional.Novice.Offers;

/// <summary>Offers to a player who has lost.</summary>
public sealed class ChinaDefeatGiftPanel : MenuPanel
{
    public int[] promotionDesignList = [];

    /// <summary>The first defeat, or several in a row.</summary>
    public GiftPopUpSourceEnum panelEnum;

    /// <summary>How many in a row; null for the first one.</summary>
    public RepeatedDefeatsNumGiftListDesign? repeatedDefeatsNumGiftListDesign;

    private ScrollList bankMenuSpecialContainer = null!;
    private bool isAnimationFinished;

    /// <summary>
    /// In the order of the bank's packs, without those of ridudiv. What has been bought is gone.
    /// </summary>
    private OvPromotionDesign[] Offers
    {
        get
        {
            if (!My.Place.Offers.Advertises) return [];
            OvPromotionDesign[] valid = [.. promotionDesignList.Select(PromotionManager.Instance.GetValidPromotionByPromotionDesignId)
                .OfType<OvPromotionDesign>()];
            return [.. RidudivPacks.OfOffers.SelectMany(pack => valid.Where(offer => offer.PackId == pack))];
        }
    }

    private string Ids => string.Concat(Offers.Select(static offer => $"{offer.PromotionDesignId},"));

    public override void OpenAnimationFinished() => isAnimationFinished = true;

    /// <summary>Nobody waves away what they haven't seen yet.</summary>
    public void OnCloseBtnClicked()
    {
        if (isAnimationFinished) HandleClose();
    }

    protected internal override void TakeSample() =>
        promotionDesignList = [.. PromotionManager.Instance.GetAllValidPromotions().Take(3)
            .Select(static offer => offer.PromotionDesignId)];

    protected override void Start()
    {
        Report(BuriedPointEnum.ShowGiftPopUp, Ids);
        Follow(() => Offers.Select(static offer => offer.PromotionDesignId).ToArray(), _ => bankMenuSpecialContainer.Show(
            [new ListPart<BankOffer>("Small Comforts".Translate(),
                [.. Offers.Select(offer => new BankOffer(offer.PackId, offer)
                {
                    Paying = () => ReportPurchase(offer),
                    CellFrame = OfferFrames.Daily.Cell,
                })])]), 1);
    }

    /// <summary>After a first defeat it is told which offer the player buys, after more of them all that there are.</summary>
    private void ReportPurchase(OvPromotionDesign offer)
    {
        BaseChannelSDK.Instance.ReportBuriedPoint(BuriedPointEnum.ClickLeaguePurchaseStarDiamondPack);
        Report(BuriedPointEnum.ClickGiftPopUP, repeatedDefeatsNumGiftListDesign == null ? $"{offer.PromotionDesignId}" : Ids);
    }

    private void Report(BuriedPointEnum deed, string promotions) =>
        BaseChannelSDK.Instance.ReportGiftPopUpBuriedPoint(GiftPopUpEnum.DefeatGift, panelEnum, repeatedDefeatsNumGiftListDesign is { } step
            ? $"l>={step.repeatedDefeatsLevel}&&t={step.times}"
            : $"l<{ActivityManager.Instance.giftPopUpConfigData?.firstBattleFailureLevel}&&t=1", promotions, deed);
}
