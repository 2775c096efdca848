using Orvane.Game.Net.Account;
using Orvane.Game.Regional.Channel;
using Orvane.Game.Regional.LiveOps.Rewards;
using Orvane.Game.Store.Payments;
using Orvane.Model.Records.StarParty;

namespace Orvane.Game.Regional.Events.StarParty.Shop;

/// <summary>Sells the weekly card, and hands out what it brings each day.</summary>
public sealed class StarPartyWeeklyCard : StarPartyPage
{
    private const string PackId = "sale3";

    private RewardCells weeklyCardNowRewardTrans = null!, weeklyCardDailyRewardTrans = null!;
    private SceneObject weeklyCardButton = null!, weeklyCardReceiveButton = null!, weeklyCardAlreadyReceive = null!;
    private Text weeklyCardPriceText = null!, weeklyCardDayText = null!;

    /// <summary>Null when the player can't buy it.</summary>
    private static OvPromotionDesign? weeklyCardPromotionDesign =>
        StarPartyShopPanel.OffersOf(PromotionType.WeeklyCard).FirstOrDefault(static offer => offer.PackId == PackId);

    public void PurchaseWeeklyCardButtonClicked()
    {
        if (weeklyCardPromotionDesign is not { } offer) return;
        Till.Buy(offer.ProductKey, offer, static bought =>
        {
            if (bought.Succeeded) UserManager.Instance.RequestLoginCheck(static renewed =>
            {
                if (renewed.Succeeded) Host.DownLoadStarPartyData(null, isShowLoading: true);
            });
        });
        BaseChannelSDK.Instance.ReportStarPartyBuriedPoint(BuriedPointEnum.ClickStarPartyWeeklyCard, 0);
    }

    public void OnReceiveWeeklyCardDailyRewardButtonClick() => Host.RequestReceiveStarPartyWeeklyCardDailyReward(static succeeded =>
    {
        if (succeeded) UpdateResources();
    });

    protected override void Start()
    {
        WeeklySupplyDesign card = Party.WeeklySupplyDesign ?? new();
        weeklyCardNowRewardTrans.Show(card.NowRewards);
        weeklyCardDailyRewardTrans.Show(card.DailyRewards);
        Follow(static () => (Party.WeekCard, Party.WeekCard?.TodayState), _ => SetWeeklyCardState());
        Follow(static () => Till.LabelOf(weeklyCardPromotionDesign), label => weeklyCardPriceText.Value = label, 1);
    }

    private void SetWeeklyCardState()
    {
        WeeklySupplyRewardedDesign? card = Party.WeekCard;
        weeklyCardButton.Active = card == null;
        weeklyCardReceiveButton.Active = card?.TodayState == 1;
        weeklyCardAlreadyReceive.Active = card?.TodayState == 0;
        weeklyCardDayText.Object.Active = card != null;
        if (card != null) weeklyCardDayText.Value = "剩余{0}天".Translate((ActivityDate.Parse(card.ExpireTime) - My.Now).Days);
    }
}
