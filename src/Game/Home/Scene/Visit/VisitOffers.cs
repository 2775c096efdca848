using Orvane.Game.Home.Scene.Hud;
using Orvane.Game.Regional.Channel;
using Orvane.Game.Regional.LiveOps;
using Orvane.Game.Regional.Novice.Offers;
using Orvane.Game.Regional.Novice.Purchases;
using Orvane.Game.SeasonPass;
using Orvane.Game.Store;
using Orvane.Game.Store.Offers;
using Orvane.Game.Store.Payments;
using Orvane.Game.Tutorial;
using Orvane.Model.Shared.Helper;

namespace Orvane.Game.Home.Scene.Visit;

/// <summary>What the player is offered on a visit: sales, gifts and a new season.</summary>
public sealed class VisitOffers : HomePart<VisitOffers>
{
    public static bool HasRidudivOffer
    {
        get
        {
            const int Splash = 1;
            PromotionManager offers = PromotionManager.Instance;
            return Configuration.ShouldShowRidudivSale()
                || offers.GetValidDailySalePromotion() is { } deal && !My.User.UserHasActivatedPromotion(deal.PromotionDesignId)
                || offers.GetValidSpecialPromotion() is { } special && (special.Flags & Splash) != 0;
        }
    }

    /// <summary>There is an offer for those who have never bought anything, and they haven't seen it.</summary>
    private static bool IsFirstPurchaseDue =>
        ActivityManager.Instance is { isHaveFirstPurchase: true, isShowFirstPurchase: true } && VisitPrompts.IsVisitorOfNews;

    private static bool IsSplashDue => My.User.PurchaseRewardPoints >= 1 && My.ShipLevel >= VisitPrompts.LeastLevelForNews
        && PromotionManager.Instance.GetValidSplashPromotion() is { } offer && !PromoPanel.HasSeen(offer);

    private bool IsSeasonNew => !TutorialManager.tutorialing && My.ShipLevel >= Constant.MinShipLevelForSeason
        && SeasonManager.Instance.CurrentActiveSeasonDesign is { } season
        && season.SeasonDesignId != Prefs.GetInt(BPIntroMenuPanel.LastSeen);

    /// <summary>The regional edition's monthly card, when there is a reason to show it.</summary>
    public void CheckMonthCardPanel()
    {
        ActivityManager activities = ActivityManager.Instance;
        switch (activities.monthCardInfo?.Msg?.Info?.state)
        {
            case < MonthCardState.Waits when activities.giftPopUpConfigData is { } rules
                && GiftRules.Holds(rules.monthCardLevelUpCondition, rules.monthCardLevelUp)
                && !activities.isHaveGiftPopupKey(ActivityManager.monthCardLevelReachedKey)
                && Till.IsReady(PurchaseMonthCardPanel.monthCardPromotionDesign):
                ShowMonthCard();
                activities.RequestAddUserPopupKey(ActivityManager.monthCardLevelReachedKey, null);
                break;
            case MonthCardState.Waits when activities.isShowMonthCard:
                ShowMonthCard();
                break;
        }
    }

    public void ShowOffers()
    {
        if (!My.Place.Offers.Advertises) return;
        VisitPrompts prompts = VisitPrompts.Instance!;
        bool hasOffer = prompts.Prompt<ChinaPromoMenuPanel>(isDue: static () => IsFirstPurchaseDue)
            || prompts.Prompt<ChinaPromoMenuPanel>(isDue: static () => IsSplashDue);
        if (Edition.Current.HasEvents) ActivityManager.Instance.RequestMonthCardData(success =>
        {
            if (success && this.Exists()) VisitQueue.Instance?.Add(CheckGiftPackageCombination);
        });
        if (hasOffer) return;
        prompts.Prompt<BPIntroMenuPanel>(static panel => panel.closeAction = SeasonEntry.Instance!.HeadquartersButtonClicked,
            () => IsSeasonNew);
    }

    private void CheckGiftPackageCombination()
    {
        ActivityManager activities = ActivityManager.Instance;
        // Once a game is enough for everybody who comes home.
        if (activities.isShowGiftPackageCombination)
            activities.isShowGiftPackageCombination = !GiftRules.Offer(GiftPackageCombinationPanelEnum.Login, GiftPopUpSourceEnum.Login);
        VisitQueue.Instance?.Add(CheckMonthCardPanel);
    }

    private void ShowMonthCard()
    {
        ActivityManager.Instance.isShowMonthCard = false;
        Display.Open<ChinaMonthCardMenuPanel>()?.panelEnum = GiftPopUpSourceEnum.LevelReached;
    }
}
