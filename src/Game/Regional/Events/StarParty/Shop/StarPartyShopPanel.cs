using Orvane.Game.Regional.Channel;
using Orvane.Game.Regional.League.Shop;
using Orvane.Game.Store;
using Orvane.Game.Store.Bank;
using Orvane.Model.Records.StarParty;

namespace Orvane.Game.Regional.Events.StarParty.Shop;

/// <summary>The party's shop: goods for ridudiv, packs for money, and the weekly card.</summary>
public sealed class StarPartyShopPanel : StarPartyPage
{
    /// <summary>The tabs are told of when they are opened, in their order.</summary>
    private static readonly BuriedPointEnum[] visits =
        [BuriedPointEnum.ShowStarPartySelectedRecommendation, BuriedPointEnum.ShowStarPartyShoppingMallBoutique,
            BuriedPointEnum.ShowStarPartyWeeklyCard, BuriedPointEnum.ShowStarPartyMallPromotion];

    private Tabs tabs = null!;
    private ScrollList shopItemTrans = null!, shoppingMallBoutiqueContainer = null!, mallPromotionContainer = null!;
    private SceneObject noBoutiquePacks = null!, noMallPacks = null!;

    public void ChangePage(int page) => tabs.Open(page);

    /// <summary>What the player has bought leaves the list at once.</summary>
    public static IEnumerable<OvPromotionDesign> OffersOf(PromotionType type) => PromotionManager.Instance.GetAllValidPromotions()
        .Where(offer => offer.PromotionType == type);

    protected override void Start()
    {
        Follow(() => tabs.Page, static page =>
        {
            if (page >= 0) BaseChannelSDK.Instance.ReportStarPartyBuriedPoint(visits[page], 0);
        });
        Follow(static () => Party.ShopInfoDetailList.Select(static good => (good, good.BuyTimes)).ToArray(),
            _ => shopItemTrans.Show(Party.ShopInfoDetailList, OfferGood));
        FollowPacks(PromotionType.StarPartyHandpick, BuriedPointEnum.ClickStarPartySelectedRecommendation,
            shoppingMallBoutiqueContainer, noBoutiquePacks);
        FollowPacks(PromotionType.StarPartySales, BuriedPointEnum.ClickStarPartyMallPromotion, mallPromotionContainer, noMallPacks);
    }

    private void FollowPacks(PromotionType type, BuriedPointEnum purchase, ScrollList list, SceneObject none) =>
        Follow(() => OffersOf(type).ToArray(), offers =>
        {
            list.Show(offers.Select(offer => new BankOffer(offer.PackId, offer)
            {
                Paying = () => ReportPurchase(offer, purchase),
                Paid = static bought =>
                {
                    if (bought.Succeeded) UpdateResources();
                },
            }));
            none.Active = offers.Length == 0;
        }, 1);

    private static void ReportPurchase(OvPromotionDesign offer, BuriedPointEnum purchase)
    {
        BaseChannelSDK.Instance.ReportBuriedPoint(BuriedPointEnum.ClickLeaguePurchaseStarDiamondPack);
        BaseChannelSDK.Instance.ReportStarPartyBuriedPoint(purchase, offer.PromotionDesignId);
    }

    private static void OfferGood(StarPartyShopInfoDetailDesign good)
    {
        if (LeagueGoods.RefuseMore(good.RequirementSets) is { } limit)
        {
            AlertController.ShowAlert("提示".Translate(), limit);
            return;
        }
        if (good.LimitNum - good.BuyTimes < 1) AlertController.ShowAlert("提示".Translate(), "库存不足".Translate());
        else if (LeagueGoods.Refuse(good.RequirementString, good.Rewards) is { } reason)
            AlertController.ShowAlert("提示".Translate(), reason);
        else AlertController.ShowOptionPanel("提示".Translate(), "是否消耗{0}个星币购买{1}".Translate(good.RidudivPrice, good.Title ?? ""),
            () => Host.RequestShopButItem(static succeeded =>
            {
                if (succeeded) UpdateResources();
            }, good.StarPartyShopDesignId));
        BaseChannelSDK.Instance.ReportStarPartyBuriedPoint(BuriedPointEnum.ClickStarPartyShoppingMallBoutique, good.StarPartyShopDesignId);
    }
}
