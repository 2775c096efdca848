using Orvane.Game.Home.Scene.Hud;
using Orvane.Game.Home.Scene.Inventory;
using Orvane.Game.Regional.Channel.Switches;
using Orvane.Game.Regional.Events.StarParty;
using Orvane.Game.Regional.LiveOps.Badges;
using Orvane.Game.Regional.LiveOps.Tables;
using Orvane.Game.Regional.Novice.Week;
using Orvane.Game.Store;

namespace Orvane.Game.Regional.LiveOps.Entrances;

/// <summary>The column of activities at home: a button for each that is there now. What has been bought or taken goes by itself.</summary>
public sealed class ActivityButtonPanel : HomePart<ActivityButtonPanel>
{
    private const float FadeSeconds = 0.2f, LookSeconds = 0.5f;
    private const string Bank = "银行", DoveMall = "鸽子商城", StarParty = "星际派对", Gift = "有礼";

    private Template activityButtonTemplate = null!;

    private static ActivityManager Activities => ActivityManager.Instance;
    private static ActivityConfigManager Switches => ActivityConfigManager.Instance;

    protected override void Start()
    {
        if (!Edition.Current.HasEvents) return;
        RedPointSystem.InitRedPointTreeNode();
        // Whoever stays at home over midnight has new rewards waiting, too.
        Follow(static () => Activities.nowDay, static _ => LightBadges(), LookSeconds);
        Follow(FindEntrances, Show, LookSeconds);
        // An open list would cover the last ones.
        Follow(static () => InventoryBar.Instance is { IsInventoryOpen: true }, isCovered =>
        {
            Object.AcceptsPointer = !isCovered;
            SharedManager.Instance.DoFadePanel(Object, isCovered ? 0 : 1, FadeSeconds, zeroHide: false);
        });
    }

    private void Show(ActivityEntrance[] entrances) =>
        activityButtonTemplate.Fill(Object, entrances, static (ActivityButton button, ActivityEntrance entrance) => button.Show(entrance));

    private static ActivityEntrance[] FindEntrances()
    {
        if (!My.Place.Offers.Advertises) return [];
        List<OvPromotionDesign> offers = PromotionManager.Instance.GetAllValidPromotions();
        bool hasFirstPurchase = offers.Exists(static offer => offer.PromotionDesignId == PromotionManager.FirstPurchaseDesignId);
        Activities.isHaveFirstPurchase = hasFirstPurchase;
        if (!hasFirstPurchase) Activities.isShowFirstPurchase = false;

        List<ActivityEntrance> found = [.. Activities.getActivityDic.Keys.Order().Select(static type => Of((ChinaActivityType)type))];
        bool hasOffers = Activities.getActivityDic.ContainsKey((int)ChinaActivityType.PurchasePanel);
        if (!hasOffers && Switches.isShowAcTypeIcon.GetValueOrDefault(ChinaActivityType.PurchasePanel)
            && offers.Exists(static offer => offer.PromotionType == PromotionType.LevelGift))
            found.Add(Of(ChinaActivityType.PurchasePanel));
        if (hasFirstPurchase) found.Add(Of(ChinaActivityType.FirstSale));
        found.Add(new(ChinaActivityType.BankPanel, Bank.Translate(), ActivityBadges.Bank));
        if (Switches.GetIsDove()) found.Add(new(ChinaActivityType.DoveStore, DoveMall.Translate(), ActivityBadges.DoveMall));
        if (Switches.GetIsNoviceShow()) found.Add(Of(ChinaActivityType.NovicePanel));
        if (StarPartyActivityManager.Instance.StarPartyAllInfo is { IsOpen: 1 })
            found.Add(new(ChinaActivityType.StarPartyPanel, StarParty.Translate(), ActivityBadges.Of(ChinaActivityType.StarPartyPanel)));
        if (Activities.haoPingConfigData is { IsRewarded: not 1 } && Switches.GetIsShowHaoPing())
            found.Add(new(ChinaActivityType.HaoPingPanel, Gift.Translate(), ""));
        return [.. found];

        static ActivityEntrance Of(ChinaActivityType type) =>
            new(type, Activities.GetActivityTitleByType((int)type), ActivityBadges.Of(type));
    }

    /// <summary>Once a day each activity tells that it is there.</summary>
    private static void LightBadges()
    {
        foreach ((int type, Dictionary<int, ActivityProfile> activities) in Activities.getActivityDic)
        {
            ActivityBadges.Light(ActivityBadges.Of((ChinaActivityType)type));
            foreach (int activity in activities.Keys) ActivityBadges.Light(ActivityBadges.Of((ActivityID)activity));
        }
        foreach (int activity in NoviceActivityManager.Instance.getNoviceProfileDic.Keys)
            ActivityBadges.Light(ActivityBadges.Of((ActivityID)activity));
        List<OvPromotionDesign> offers = PromotionManager.Instance.GetAllValidPromotions();
        if (Activities.getActivityDic.ContainsKey((int)ChinaActivityType.PurchasePanel)
            && Switches.isShowAcId.GetValueOrDefault(ActivityID.LevelGift)
            && offers.Exists(static offer => offer.PromotionType == PromotionType.LevelGift))
            ActivityBadges.Light(ActivityBadges.Of(ActivityID.LevelGift));
        if (offers.Exists(static offer => offer.PromotionDesignId == PromotionManager.FirstPurchaseDesignId))
            ActivityBadges.Light(ActivityBadges.Of(ChinaActivityType.FirstSale));
        if (Activities.HasGameBenefits) ActivityBadges.Light(ActivityBadges.Of(ActivityID.GameBenefits));
        ActivityBadges.Light(ActivityBadges.Of(ChinaActivityType.StarPartyPanel));
        ActivityBadges.Light(ActivityBadges.Bank);
        ActivityBadges.Light(ActivityBadges.DoveMall);
    }
}
