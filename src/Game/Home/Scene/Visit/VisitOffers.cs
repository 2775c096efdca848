using System.Globalization;
using Orvane.Game.Home.Scene.Hud;
using Orvane.Game.Net.Account;
using Orvane.Game.Regional.Channel;
using Orvane.Game.Regional.LiveOps;
using Orvane.Game.Regional.LiveOps.Popups;
using Orvane.Game.Regional.Novice.Offers;
using Orvane.Game.SeasonPass;
using Orvane.Game.Store;
using Orvane.Game.Tutorial;
using Orvane.Model.Shared.Helper;

namespace Orvane.Game.Home.Scene.Visit;

/// <summary>How the display comes up after the scene has started, and keeps itself current.</summary>
public sealed class VisitOffers : HomePart<VisitOffers>
{
    public static bool HasRidudivOffer
    {
        get
        {
            const int Splash = 1;
            PromotionManager offers = PromotionManager.Instance;
            return Configuration.ShouldShowRidudivSale()
                || offers.GetValidDailySalePromotion() is { } daily && !User.ActivatedPromotions.Contains(daily.PromotionDesignId)
                || offers.GetValidSpecialPromotion() is { } special && (special.Flags & Splash) != 0;
        }
    }

    /// <summary>The regional edition's monthly card, when there is a reason to show it.</summary>
    public void CheckMonthCardPanel()
    {
        ActivityManager activities = ActivityManager.Instance;
        switch (activities.monthCardInfo?.Msg?.Info?.state)
        {
            case 0 or 1 when activities.giftPopUpConfigData is { } rules && Holds(rules.monthCardLevelUpCondition, rules.monthCardLevelUp)
                && !activities.isHaveGiftPopupKey(ActivityManager.monthCardLevelReachedKey):
                ShowMonthCard();
                activities.RequestAddUserPopupKey(ActivityManager.monthCardLevelReachedKey, null);
                break;
            case 2 when activities.isShowMonthCard:
                ShowMonthCard();
                break;
        }
    }

    public void ShowOffers()
    {
        if (UserManager.stationLogin) return;
        ActivityManager activities = ActivityManager.Instance;
        if (!activities.isForceRestart)
        {
            bool hasOffer = ShowFirstPurchase() || ShowSplash();
            activities.RequestMonthCardData(success =>
            {
                if (success && this.Exists()) CheckGiftPackageCombination();
            });
            if (hasOffer) return;
        }
        CheckSeasonDesign();
    }

    private bool ShowFirstPurchase()
    {
        ActivityManager activities = ActivityManager.Instance;
        if (!activities.isHaveFirstPurchase || !activities.isShowFirstPurchase || !VisitPrompts.IsVisitorOfNews) return false;
        activities.isShowFirstPurchase = false;
        VisitPrompts.Instance?.Prompt("ChinaPromoMenuPanel");
        return true;
    }

    private bool ShowSplash()
    {
        if (User.PurchaseRewardPoints < 1 || ShipLevel < VisitPrompts.LeastLevelForNews || PromotionManager.Instance.GetValidSplashPromotion() is not { } offer
            || offer.PromotionDesignId == Prefs.GetInt("LastSeenPromotionDesignId")) return false;
        VisitPrompts.Instance?.Prompt("ChinaPromoMenuPanel");
        return true;
    }

    private void CheckGiftPackageCombination()
    {
        ActivityManager activities = ActivityManager.Instance;
        int days = (SharedManager.Instance.CurrentTime().Date - User.CreationDate.Date).Days;
        GiftPopupConfigDesign? rule = activities.isShowGiftPackageCombination ? activities.giftPopUpConfigData?.giftRuleList.FirstOrDefault(rule =>
            (rule.conditionList.Length == 0 ? days < rule.joinGameDays : days >= rule.joinGameDays && rule.conditionList.All(part => Holds(part.condition, part.level)))
            && activities.IsHaveGiftPackageCombination(rule.giftPromotionDesignList)) : null;
        if (rule == null)
        {
            CheckMonthCardPanel();
            return;
        }
        Report(rule);
        activities.isShowGiftPackageCombination = false;
        VisitPrompts.Instance?.Prompt("ChinaGiftPackageCombination", panel =>
        {
            AlertController.HideWaitPanel();
            ChinaGiftPackageCombination gifts = panel!.Get<ChinaGiftPackageCombination>()!;
            gifts.giftPopupConfigDesign = rule;
            gifts.panelEnum = GiftPackageCombinationPanelEnum.Login;
            CheckMonthCardPanel();
        });
    }

    /// <summary>Such as "p&gt;3&amp;&amp;l&gt;=10" for a player of more than three days and a ship from level 10 on.</summary>
    private static void Report(GiftPopupConfigDesign rule)
    {
        string when = rule.conditionList.Length == 0 ? $"p<={rule.joinGameDays}"
            : $"p>{rule.joinGameDays}" + string.Concat(rule.conditionList.Select(part => $"&&l{part.condition}{part.level}"));
        string offers = string.Concat(rule.giftPromotionDesignList
            .Select(group => group.idList.FirstOrDefault(id => PromotionManager.Instance.GetValidPromotionByPromotionDesignId(id) != null))
            .Where(id => id != 0).Select(id => id.ToString(CultureInfo.InvariantCulture) + ","));
        BaseChannelSDK.Instance.ReportGiftPopUpBuriedPoint(GiftPopUpEnum.GiftPackageCombination, GiftPopUpSourceEnum.Login, when, offers, BuriedPointEnum.ShowGiftPopUp);
    }

    private void ShowMonthCard()
    {
        ActivityManager.Instance.isShowMonthCard = false;
        VisitPrompts.Instance?.Prompt("ChinaMonthCardMenuPanel", static _ => AlertController.HideWaitPanel());
    }

    private void CheckSeasonDesign()
    {
        if (TutorialManager.tutorialing || ShipLevel < Constant.MinShipLevelForSeason || SeasonManager.Instance.CurrentActiveSeasonDesign is not { } season
            || season.SeasonDesignId == Prefs.GetInt("LastSeenSeasonDesignId")) return;
        VisitPrompts.Instance?.Prompt("BattlePass/BPIntroMenuPanel", panel => panel!.Get<BPIntroMenuPanel>()!.closeAction = SeasonEntry.Instance!.HeadquartersButtonClicked);
    }

    /// <summary>Whether the ship's level is as the condition says; what is no comparison holds.</summary>
    private static bool Holds(string? comparison, int level) => comparison switch
    {
        ">" => ShipLevel > level,
        ">=" => ShipLevel >= level,
        "=" => ShipLevel == level,
        "<=" => ShipLevel <= level,
        "<" => ShipLevel < level,
        _ => true,
    };
}
