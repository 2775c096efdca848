using System.Globalization;
using Orvane.Game.Regional.Channel;
using Orvane.Game.Regional.LiveOps;
using Orvane.Game.Regional.LiveOps.Popups;
using Orvane.Game.Regional.Novice.Offers;

namespace Orvane.Game.Store.Offers;

/// <summary>The operator's rules for gift packages that open by themselves. The first one that fits the player counts.</summary>
internal static class GiftRules
{
    /// <summary>False when no rule fits.</summary>
    public static bool Offer(GiftPackageCombinationPanelEnum place, GiftPopUpSourceEnum source)
    {
        if (!Edition.Current.HasEvents) return false;
        int days = (My.Now.Date - My.User.CreationDate.Date).Days;
        GiftPopupConfigDesign? rule = ActivityManager.Instance.giftPopUpConfigData?.giftRuleList.FirstOrDefault(rule =>
            (rule.conditionList.Length == 0
                ? days < rule.joinGameDays : days >= rule.joinGameDays && rule.conditionList.All(part => Holds(part.condition, part.level)))
            && ActivityManager.Instance.IsHaveGiftPackageCombination(rule.giftPromotionDesignList));
        if (rule == null) return false;
        Report(rule, source);
        AlertController.HideWaitPanel();
        if (ChinaGiftPackageCombination.Open() is not { } gifts) return true;
        gifts.giftPopupConfigDesign = rule;
        gifts.panelEnum = place;
        return true;
    }

    /// <summary>Shows a package on each way into the bank, or else the offer that opens by itself.</summary>
    public static void GreetAtBank()
    {
        if (!Offer(GiftPackageCombinationPanelEnum.Bank, GiftPopUpSourceEnum.EnterBank) && My.Place.Offers.Advertises
            && PromotionManager.Instance.GetValidSplashPromotion() != null) ChinaPromoMenuPanel.Open();
    }

    /// <summary>Whether the ship's level is as the condition says; what is no comparison holds.</summary>
    public static bool Holds(string? comparison, int level) => comparison switch
    {
        ">" => My.ShipLevel > level,
        ">=" => My.ShipLevel >= level,
        "=" => My.ShipLevel == level,
        "<=" => My.ShipLevel <= level,
        "<" => My.ShipLevel < level,
        _ => true,
    };

    /// <summary>Such as "p&gt;3&amp;&amp;l&gt;=10" for a player of more than three days and a ship from level 10 on.</summary>
    public static string ConditionOf(GiftPopupConfigDesign rule) => rule.conditionList.Length == 0 ? $"p<={rule.joinGameDays}"
        : $"p>{rule.joinGameDays}" + string.Concat(rule.conditionList.Select(static part => $"&&l{part.condition}{part.level}"));

    private static void Report(GiftPopupConfigDesign rule, GiftPopUpSourceEnum source)
    {
        string offers = string.Concat(rule.giftPromotionDesignList
            .Select(group => group.idList.FirstOrDefault(id => PromotionManager.Instance.GetValidPromotionByPromotionDesignId(id) != null))
            .Where(id => id != 0).Select(id => id.ToString(CultureInfo.InvariantCulture) + ","));
        BaseChannelSDK.Instance.ReportGiftPopUpBuriedPoint(GiftPopUpEnum.GiftPackageCombination, source, ConditionOf(rule), offers,
            BuriedPointEnum.ShowGiftPopUp);
    }
}
