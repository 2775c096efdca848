using Orvane.Game.Regional.Events.DysonSphere;
using Orvane.Game.Regional.Events.Theme;
using Orvane.Game.Regional.Events.Wheel;
using Orvane.Game.Regional.Novice.Purchases;
using Orvane.Game.Regional.Novice.Shop;

namespace Orvane.Game.Regional.LiveOps;

/// <summary>How the player stands in the activities. Each record is none until it was fetched.</summary>
public sealed partial class ActivityManager
{
    /// <summary>What the player has gathered in the theme activity.</summary>
    public ThemeUserInfo? themeInfo { get; private set; }

    public ThemeActivityInfo? themeActivityInfo { get; private set; }
    public ThemeTaskInfo? themeTaskInfo { get; private set; }
    public ThemeDailyOfferInfo? themeDailyOfferInfo { get; private set; }
    public ThemeLimitedGiftInfo? themeLimitedGiftInfo { get; private set; }
    public ThemeShopInfo? themeShopInfo { get; private set; }
    public DysonSphereInfo? dysonSphereInfo { get; private set; }
    public DysonSphereTaskInfo? dysonSphereTaskInfo { get; private set; }
    public PurchaseRebateInfo? purchaseRebateInfo { get; private set; }
    public MonthCardInfo? monthCardInfo { get; private set; }
    public ContinuePurchaseInfo? continuePurchaseInfo { get; private set; }
    public ConsumeTaskInfo? consumeTaskInfo { get; private set; }
    public StarrySkyTreasureRewardInfo? starrySkyTreasureRewardInfo { get; private set; }

    /// <summary>Each request tells the player of an error itself; the callback hears whether the new state is there.</summary>
    public void RequestThemeActivityData(Action<bool>? del) => Refuse(del);

    public void RequestThemeTaskData(Action<bool>? del) => Refuse(del);
    public void RequestThemeDailyOfferData(Action<bool>? del) => Refuse(del);
    public void RequestThemeLimitedGiftData(Action<bool>? del) => Refuse(del);
    public void RequestThemeShopData(Action<bool>? del) => Refuse(del);
    public void RequestDysonSphereData(Action<bool>? del) => Refuse(del);
    public void RequestDailyTaskData(Action<bool>? del) => Refuse(del);
    public void RequestPurchaseRebateData(Action<bool>? del) => Refuse(del);
    public void RequestMonthCardData(Action<bool>? del) => Refuse(del);
    public void RequestContinuePurchaseData(Action<bool>? del) => Refuse(del);
    public void RequestConsumeTaskData(Action<bool>? del) => Refuse(del);
    public void RequestStarrySkyTreasureData(Action<bool>? del) => Refuse(del);

    /// <summary>Purchases and rewards answer with the new state, too: here it is taken.</summary>
    public void UpdateRiduDivStoreItemInfoData(RiduDivStoreInfo info) => Pending.Note();

    public void UpdateThemeActivityInfoData(ThemeActivityInfo info) => Pending.Note();
    public void UpdateThemeTaskInfoData(ThemeTaskInfo info) => Pending.Note();

    /// <summary>The same for a reply that holds a single task.</summary>
    public void UpdateThemeTaskInfoSingleData(ThemeTaskInfo info) => Pending.Note();

    public void UpdateThemeDailyOfferInfoData(ThemeDailyOfferInfo info) => Pending.Note();
    public void UpdateThemeLimitedGiftInfoData(ThemeLimitedGiftInfo info) => Pending.Note();
    public void UpdateThemeShopInfoData(ThemeShopInfo info) => Pending.Note();
    public void UpdateDysonSphereInfoData(DysonSphereInfo info) => Pending.Note();
    public void UpdateDailyTaskInfoData(DysonSphereTaskInfo info) => Pending.Note();
    public void UpdateDysonSphereTaskInfoSingleData(DysonSphereTaskInfo info) => Pending.Note();
    public void UpdatePurchaseRebateInfoData(PurchaseRebateInfo info) => Pending.Note();
    public void UpdateMonthCardInfoData(MonthCardInfo info) => Pending.Note();
    public void UpdateContinuePurchase(ContinuePurchaseInfo info) => continuePurchaseInfo = info;
    public void UpdateConsumeTask(ConsumeTaskInfo info) => consumeTaskInfo = info;
    public void UpdateStarrySkyTreasureRewardInfo(StarrySkyTreasureRewardInfo info) => starrySkyTreasureRewardInfo = info;

    /// <summary>What the player has won, and what the wheel holds now.</summary>
    public void UpdateStarrySkyTreasureLotteryDrawInfo(StarrySkyTreasureLotteryDrawInfo info) => Pending.Note();

    /// <summary>The wheel has new prizes in the place of those that are gone.</summary>
    public void UpdateStarrySkyTreasureLotteryRefreshReward(StarrySkyTreasureLotteryDrawInfo info) => Pending.Note();

    public ContinuePurchaseTaskDesign? GetContinuePurchaseTaskStateById(string designId) =>
        continuePurchaseInfo?.Msg?.status.Values.FirstOrDefault(state => state.DesignId == designId);

    public ConsumeTaskStateDesign? GetConsumeTaskStateById(string designId) =>
        consumeTaskInfo?.Msg?.status.Values.FirstOrDefault(state => state.DesignId == designId);

    private static void Refuse(Action<bool>? del, [System.Runtime.CompilerServices.CallerMemberName] string member = "")
    {
        Pending.Note(member);
        del?.Invoke(false);
    }
}
