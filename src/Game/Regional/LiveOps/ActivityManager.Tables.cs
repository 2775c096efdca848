using Orvane.Game.Regional.Events.DysonSphere;
using Orvane.Game.Regional.Events.Theme;
using Orvane.Game.Regional.Events.Wheel;
using Orvane.Game.Regional.Novice.Purchases;
using Orvane.Game.Regional.Novice.Shop;

namespace Orvane.Game.Regional.LiveOps;

/// <summary>What the activities offer. Each table is none until it was fetched.</summary>
public sealed partial class ActivityManager
{
    public RiduDivStoreData? riduDivStoreData { get; private set; }
    public ThemeActivityData? themeActivityData { get; private set; }
    public ThemeTaskData? themeTaskData { get; private set; }
    public ThemeDailyOfferData? themeDailyOfferData { get; private set; }
    public ThemeLimitedGiftData? themeLimitedGiftData { get; private set; }
    public ThemeShopData? themeShopData { get; private set; }
    public DysonSphereData? dysonSphereData { get; private set; }
    public DysonSphereTaskData? dysonSphereTaskData { get; private set; }
    public DysonSphereTaskStageData? dysonSphereTaskStageData { get; private set; }
    public PurchaseRebateData? purchaseRebateData { get; private set; }
    public MonthlySupplyData? monthlySupplyData { get; private set; }
    public ContinuePurchaseData? continuePurchaseData { get; private set; }
    public ConsumeTaskData? consumeTaskData { get; private set; }
    public BoostingGiftData? boostingGiftData { get; private set; }
    public StarrySkyTreasureLotteryConsumptionData? starrySkyTreasureLotteryConsumptionData { get; private set; }
    public StarrySkyTreasurePoolListData? starrySkyTreasurePoolListData { get; private set; }

    public List<RiduDivStoreItem> riduDivStoreItems => riduDivStoreData == null ? [] : [.. riduDivStoreData.Data.Values];

    /// <summary>What the player can buy now.</summary>
    public List<RiduDivStoreItem> availableRiduDivStoreItems { get; } = [];

    public void DownloadRiduDivStoreData(OvsDownloadCompletionHandler? handler) => Pending.Fail(handler);
    public void DownloadThemeActivityData(OvsDownloadCompletionHandler? handler) => Pending.Fail(handler);
    public void DownloadThemeTaskData(OvsDownloadCompletionHandler? handler) => Pending.Fail(handler);
    public void DownloadThemeDailyOfferData(OvsDownloadCompletionHandler? handler) => Pending.Fail(handler);
    public void DownloadThemeLimitedGiftData(OvsDownloadCompletionHandler? handler) => Pending.Fail(handler);
    public void DownloadThemeShopData(OvsDownloadCompletionHandler? handler) => Pending.Fail(handler);
    public void DownloadDysonSphereData(OvsDownloadCompletionHandler? handler) => Pending.Fail(handler);
    public void DownloadDysonSphereTaskData(OvsDownloadCompletionHandler? handler) => Pending.Fail(handler);
    public void DownLoadDysonSphereTaskStageData(OvsDownloadCompletionHandler? handler) => Pending.Fail(handler);
    public void DownloadPurchaseRebateData(OvsDownloadCompletionHandler? handler) => Pending.Fail(handler);
    public void DownloadMonthCardData(OvsDownloadCompletionHandler? handler) => Pending.Fail(handler);
    public void DownloadContinuePurchaseData(OvsDownloadCompletionHandler? handler) => Pending.Fail(handler);
    public void DownloadConsumeTaskData(OvsDownloadCompletionHandler? handler) => Pending.Fail(handler);
    public void DownloadBoostingGiftData(OvsDownloadCompletionHandler? handler) => Pending.Fail(handler);
    public void DownloadStarrySkyTreasureLotteryConsumptionData(OvsDownloadCompletionHandler? handler) => Pending.Fail(handler);
    public void DownloadStarrySkyTreasurePoolListData(OvsDownloadCompletionHandler? handler) => Pending.Fail(handler);

    public RiduDivStoreItem? GetstarBoxStoreItemById(string designId) => riduDivStoreData?.Data.GetValueOrDefault(designId);
    public ThemeGiftItem? GetThemeGiftItemById(string designId) => themeLimitedGiftData?.Data.GetValueOrDefault(designId);
    public ThemeShopDesign? GetThemeShopItemById(string designId) => themeShopData?.Data.GetValueOrDefault(designId);
    public ThemeTaskDesign? GetThemeTaskItemById(string designId) => themeTaskData?.Data.GetValueOrDefault(designId);
    public DysonSphereTaskDesign? GetDysonSphereTaskItemById(string designId) => dysonSphereTaskData?.Data.GetValueOrDefault(designId);

    /// <summary>The player's ship is not yet what the item asks for.</summary>
    public bool CheckLock(RiduDivStoreItem sbsItem) => Pending.Noted(true);
}
