/*
 * Decides which offers have a tab and which page belongs to each. Tabs joins the live activities
 * with tabs made here, drops those that are switched off or sold out, and sorts the rest. Start
 * follows the resulting ids, so a purchase or a switch rebuilds the tabs, and the window closes
 * when none is left. The pages map gives each id its panel, its background and, where the page
 * needs data, the call that fetches it.
 */
using System.Collections.Frozen;
using Orvane.Game.Regional.Channel.Switches;
using Orvane.Game.Regional.Events.Wheel;
using Orvane.Game.Regional.LiveOps.Tables;
using Orvane.Game.Regional.LiveOps.Windows;
using Orvane.Game.Regional.Novice.Purchases.Boosting;
using Orvane.Game.Store;

namespace Orvane.Game.Regional.Novice.Purchases;

/// <summary>The window of the regional edition's offers, a tab for each. Those that have been bought leave it by themselves.</summary>
public sealed class PurchaseActivityPanel : ActivityWindow
{
    /// <summary>
    /// The orderIndex of tabs made here. It takes effect only for levelGifts, as the other two are
    /// appended after the sort.
    /// </summary>
    private const int Last = 10;

    /// <summary>
    /// A tab finds its page here by its id, so a new offer needs an entry. Pages with tables go
    /// through Fetch, which gets the table at hand, a download, a request and done. The month card
    /// has one more condition: both card and table must be there and last requested no earlier than
    /// nowDay.
    /// </summary>
    private static readonly FrozenDictionary<ActivityID, ActivityPage> pages = new Dictionary<ActivityID, ActivityPage>
    {
        [ActivityID.LevelGift] = new(nameof(GradedGiftPackPanel), Background: "purchaseRes/levelgiftbg"),
        [ActivityID.PurchaseRebate] = new(nameof(PurchaseRebatePanel),
            static done =>
                Fetch(Activities.purchaseRebateData, Activities.DownloadPurchaseRebateData, Activities.RequestPurchaseRebateData, done),
                Background: "purchaseRes/rebatebg"),
        [ActivityID.MonthlySupply] = new(nameof(PurchaseMonthCardPanel),
            static done => Fetch(Activities.monthlySupplyData, Activities.DownloadMonthCardData, Activities.RequestMonthCardData, done),
            static () => Activities is { monthCardInfo: { } card, monthlySupplyData: { } table }
                && card._lastRequestTime >= Activities.nowDay && table._lastRequestTime >= Activities.nowDay,
                Background: "purchaseRes/monthcardbg"),
        [ActivityID.ContinuePurchase] = new(nameof(LimitChargePanel),
            static done =>
                Fetch(Activities.continuePurchaseData, Activities.DownloadContinuePurchaseData, Activities.RequestContinuePurchaseData,
                    done), Background: "purchaseRes/limitChargeBg"),
        [ActivityID.ConsumeTask] = new(nameof(LimitConsumptionPanel),
            static done => Fetch(Activities.consumeTaskData, Activities.DownloadConsumeTaskData, Activities.RequestConsumeTaskData, done),
            Background: "purchaseRes/limitConsumeBg"),
        [ActivityID.BoostingGift] = new(nameof(BoostingGiftPanel), Background: "purchaseRes/boostingGiftBg"),
        [ActivityID.StarrySkyTreasure] = new(nameof(StarrySkyTreasurePanel),
            static done => Fetch(Activities.starrySkyTreasureLotteryConsumptionData,
                Activities.DownloadStarrySkyTreasureLotteryConsumptionData, Activities.RequestStarrySkyTreasureData, done),
            Background: "purchaseRes/starrySkyTreasureBg"),
        [ActivityID.CommentInvitation] = new(nameof(CommentInvitationPanel), static done => Activities.RequestCommentInvitationData(done),
            Background: "purchaseRes/commentinvitationBg"),
        [ActivityID.GameBenefits] = new(nameof(GameBenefitsPanel), static done => Activities.RequestGameBenefitsData(done),
            Background: "purchaseRes/gameBenefitsBg"),
    }.ToFrozenDictionary();

    /// <summary>Offers for which the server has no tables.</summary>
    private readonly OfferTab levelGifts = TabOf(ActivityID.LevelGift, "等级礼包"),
        comments = TabOf(ActivityID.CommentInvitation, "社区分享"),
        benefits = TabOf(ActivityID.GameBenefits, "游戏福利");
    private SceneObject maskImage = null!;

    protected override ChinaActivityType Kind => ChinaActivityType.PurchasePanel;
    protected override IReadOnlyDictionary<ActivityID, ActivityPage> Pages => pages;

    private ActivityProfile[] Tabs
    {
        get
        {
            // Read once and passed on, so that all tabs are judged by the same list of offers.
            List<OvPromotionDesign> offers = PromotionManager.Instance.GetAllValidPromotions();
            // DistinctBy keeps the first of equal ids, so a level gift among the live activities
            // wins over the one made here, with its own title and place. Indices 3, 10 and 7 come
            // out as 3, 7, 10; equal ones keep their order.
            IEnumerable<ActivityProfile> open = Live.Append(levelGifts).DistinctBy(static activity => activity.activityId)
                .Where(activity => IsOpen((ActivityID)activity.activityId, offers)).OrderBy(static activity => activity.orderIndex);
            // Comments and benefits are added after filter and sort, so they stand last in this
            // order and don't depend on the switches in IsOpen. As long as no invitation has
            // arrived, isHide isn't true and the comments tab shows.
            if (FeatureManager.IsTapTapEnvironment && Activities.commentInvitationInfo?.Msg?.isHide != true) open = open.Append(comments);
            return Activities.HasGameBenefits ? [.. open, benefits] : [.. open];
        }
    }

    /// <summary>Keeps the player from touching anything while the prize wheel turns.</summary>
    public void SetMaskImage(bool isShow) => maskImage.Active = isShow;

    protected override void Start()
    {
        base.Start();
        Follow(() => Tabs.Select(static tab => tab.activityId).ToArray(),
            _ =>
            {
                // Only the ids are followed, but ShowTabs needs whole profiles, so they are
                // gathered again.
                ActivityProfile[] tabs = Tabs;
                // If nothing has been shown yet, the tab opens that _curActivityID asks for. Later
                // the one in view is named again, so the player isn't moved when another offer
                // goes.
                if (tabs.Length == 0) HandleClose();
                else ShowTabs(tabs, Shown == null ? Activities._curActivityID : (ActivityID)Shown.activityId);
            }, 1);
    }

    /// <summary>
    /// The manager outlives the window; without this, the next one would begin with the tab asked
    /// for this time.
    /// </summary>
    protected override void OnDestroy() => Activities._curActivityID = ActivityID.None;

    /// <summary>
    /// An id without a switch counts as off. Level and boosting packs also need an offer of their
    /// kind on sale, so their tabs go with the last pack; other activities need only the switch.
    /// </summary>
    private static bool IsOpen(ActivityID activity, List<OvPromotionDesign> offers) =>
        ActivityConfigManager.Instance.isShowAcId.GetValueOrDefault(activity) && activity switch
        {
            ActivityID.LevelGift => offers.Exists(static offer => offer.PromotionType == PromotionType.LevelGift),
            ActivityID.BoostingGift => offers.Exists(static offer => offer.PromotionType == PromotionType.BoostingGift),
            _ => true,
        };

    private static OfferTab TabOf(ActivityID activity, string title) =>
        new() { activityId = (int)activity, Title = title.Translate(), orderIndex = Last };

    private sealed class OfferTab : ActivityProfile;
}
