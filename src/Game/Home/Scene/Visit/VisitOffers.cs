using Orvane.Game.Home.Scene.Hud;
using Orvane.Game.Regional.Channel;
using Orvane.Game.Regional.LiveOps;
using Orvane.Game.Regional.Novice.Offers;
using Orvane.Game.Regional.Novice.Purchases;
using Orvane.Game.SeasonPass;
using Orvane.Game.Store;
using Orvane.Game.Store.Offers;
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

    /// <summary>The regional edition's monthly card, when there is a reason to show it.</summary>
    public void CheckMonthCardPanel()
    {
        ActivityManager activities = ActivityManager.Instance;
        switch (activities.monthCardInfo?.Msg?.Info?.state)
        {
            case < MonthCardState.Waits when activities.giftPopUpConfigData is { } rules
                && GiftRules.Holds(rules.monthCardLevelUpCondition, rules.monthCardLevelUp)
                && !activities.isHaveGiftPopupKey(ActivityManager.monthCardLevelReachedKey):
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
        ActivityManager activities = ActivityManager.Instance;
        if (!activities.isForceRestart)
        {
            bool hasOffer = ShowFirstPurchase() || ShowSplash();
            if (Edition.Current.HasEvents) activities.RequestMonthCardData(success =>
            {
                if (success && this.Exists()) VisitQueue.Instance?.Add(CheckGiftPackageCombination);
            });
            if (hasOffer) return;
        }
        CheckSeasonDesign();
    }

    private bool ShowFirstPurchase()
    {
        ActivityManager activities = ActivityManager.Instance;
        if (!activities.isHaveFirstPurchase || !activities.isShowFirstPurchase || !VisitPrompts.IsVisitorOfNews) return false;
        VisitPrompts.Instance?.Prompt<ChinaPromoMenuPanel>();
        return true;
    }

    private bool ShowSplash()
    {
        if (My.User.PurchaseRewardPoints < 1 || My.ShipLevel < VisitPrompts.LeastLevelForNews
            || PromotionManager.Instance.GetValidSplashPromotion() is not { } offer || PromoPanel.HasSeen(offer)) return false;
        VisitPrompts.Instance?.Prompt<ChinaPromoMenuPanel>();
        return true;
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
        VisitPrompts.Instance?.Prompt<ChinaMonthCardMenuPanel>(static panel => panel.panelEnum = GiftPopUpSourceEnum.LevelReached);
    }

    private void CheckSeasonDesign()
    {
        if (TutorialManager.tutorialing || My.ShipLevel < Constant.MinShipLevelForSeason
            || SeasonManager.Instance.CurrentActiveSeasonDesign is not { } season
            || season.SeasonDesignId == Prefs.GetInt("LastSeenSeasonDesignId")) return;
        VisitPrompts.Instance?.Prompt<BPIntroMenuPanel>(static panel =>
            panel.closeAction = SeasonEntry.Instance!.HeadquartersButtonClicked);
    }
}
