/*
 * Downloads the tables that describe the activities, stamps them with the time and looks up their
 * rows. The Download methods differ in page and property and share the generic Download, which
 * also registers a listed table in getActivityDic for buttons and tabs. WithTodays compares the
 * stamp with the current day and downloads again when it has changed. Rows aren't pure designs:
 * the player's replies write remaining counts and progress into them, so a table fetched anew
 * needs the player's state fetched again.
 */
using System.Globalization;
using System.Runtime.CompilerServices;
using Orvane.Game.Regional.Events.DysonSphere;
using Orvane.Game.Regional.Events.Theme;
using Orvane.Game.Regional.Events.Wheel;
using Orvane.Game.Regional.LiveOps.Tables;
using Orvane.Game.Regional.Novice.Purchases;
using Orvane.Game.Regional.Novice.Purchases.Boosting;
using Orvane.Game.Regional.Novice.Shop;
using Orvane.Game.Startup.Files;

namespace Orvane.Game.Regional.LiveOps;

/// <summary>What the activities offer. Each table is null until it has been fetched.</summary>
public sealed partial class ActivityManager
{
    /// <summary>
    /// A readable reply replaces the whole table, so rows that a caller kept from the earlier one
    /// no longer receive updates.
    /// </summary>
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
    /// <summary>
    /// The offer that belongs to monthCardInfo; the names differ, the activity is the same.
    /// </summary>
    public MonthlySupplyData? monthlySupplyData { get; private set; }
    public ContinuePurchaseData? continuePurchaseData { get; private set; }
    public ConsumeTaskData? consumeTaskData { get; private set; }
    public BoostingGiftData? boostingGiftData { get; private set; }
    public StarrySkyTreasureLotteryConsumptionData? starrySkyTreasureLotteryConsumptionData { get; private set; }
    /// <summary>
    /// Kept for its files, which ExtractFileIdsByActivityManager collects; it isn't registered as
    /// an activity.
    /// </summary>
    private StarrySkyTreasurePoolListData? starrySkyTreasurePoolListData;

    /// <summary>
    /// Builds a new list at each call. Changing the list doesn't touch the table, but its items are
    /// the table's own objects.
    /// </summary>
    public List<RiduDivStoreItem> riduDivStoreItems => riduDivStoreData == null ? [] : [.. riduDivStoreData.Data.Values];

    /// <summary>
    /// Download picks up the name of this method through CallerMemberName and passes it to Send, so
    /// renaming the method changes that name as well.
    /// </summary>
    public void DownloadRiduDivStoreData(Action<Outcome>? handler) =>
        Download<RiduDivStoreData>("/php/activity/dailyshop-getdesigns.json", handler, table => riduDivStoreData = table);

    public void DownloadThemeActivityData(Action<Outcome>? handler) =>
        Download<ThemeActivityData>("/php/activity/themeactivity-getdesigns.json", handler, table => themeActivityData = table);

    public void DownloadThemeTaskData(Action<Outcome>? handler) =>
        Download<ThemeTaskData>("/php/activity/themetask-getdesigns.json", handler, table => themeTaskData = table);

    public void DownloadThemeDailyOfferData(Action<Outcome>? handler) =>
        Download<ThemeDailyOfferData>("/php/activity/ThemeDailyGift-GetDesigns.json", handler, table => themeDailyOfferData = table);

    public void DownloadThemeLimitedGiftData(Action<Outcome>? handler) =>
        Download<ThemeLimitedGiftData>("/php/activity/ThemeLimitedGift-GetDesigns.php", handler, table => themeLimitedGiftData = table);

    public void DownloadThemeShopData(Action<Outcome>? handler) =>
        Download<ThemeShopData>("/php/activity/ThemeShop-GetDesigns.json", handler, table => themeShopData = table);

    public void DownloadDysonSphereData(Action<Outcome>? handler) =>
        Download<DysonSphereData>("/php/activity/DysonSphere-GetDesigns.json", handler, table => dysonSphereData = table);

    public void DownloadDysonSphereTaskData(Action<Outcome>? handler) =>
        Download<DysonSphereTaskData>("/php/activity/DysonSphereTask-GetDesigns.json", handler, table => dysonSphereTaskData = table);

    /// <summary>Belongs to the tasks, and has no tab of its own.</summary>
    public void DownLoadDysonSphereTaskStageData(Action<Outcome>? handler) =>
        Download<DysonSphereTaskStageData>("/php/activity/DysonSphereTaskStage-GetDesigns.json", handler,
            table => dysonSphereTaskStageData = table, isListed: false);

    public void DownloadPurchaseRebateData(Action<Outcome>? handler) =>
        Download<PurchaseRebateData>("/php/activity/PurchaseRebate-getdesigns.json", handler, table => purchaseRebateData = table);

    /// <summary>
    /// Its page and table speak of the monthly supply, and ActivityID.MonthlySupply marks the
    /// player's side of it.
    /// </summary>
    public void DownloadMonthCardData(Action<Outcome>? handler) =>
        Download<MonthlySupplyData>("/php/activity/MonthlySupply-GetDesigns.json", handler, table => monthlySupplyData = table);

    public void DownloadContinuePurchaseData(Action<Outcome>? handler) =>
        Download<ContinuePurchaseData>("/php/activity/ContinuePurchase-GetDesigns.json", handler, table => continuePurchaseData = table);

    public void DownloadConsumeTaskData(Action<Outcome>? handler) =>
        Download<ConsumeTaskData>("/php/activity/ConsumeTask-GetDesigns.json", handler, table => consumeTaskData = table);

    public void DownloadBoostingGiftData(Action<Outcome>? handler) =>
        Download<BoostingGiftData>("/php/setting/BoostingGift.json", handler, table => boostingGiftData = table);

    public void DownloadStarrySkyTreasureLotteryConsumptionData(Action<Outcome>? handler) =>
        Download<StarrySkyTreasureLotteryConsumptionData>("/php/prizewheel/PrizeWheel-GetConsumeDesigns.json", handler,
            table => starrySkyTreasureLotteryConsumptionData = table);

    /// <summary>
    /// Not listed, so the pool gets no entry in getActivityDic; the wheel's consumption table above
    /// is the one that is registered.
    /// </summary>
    public void DownloadStarrySkyTreasurePoolListData(Action<Outcome>? handler) =>
        Download<StarrySkyTreasurePoolListData>("/php/prizewheel/PrizeWheel-GetRewardDesigns.json", handler,
            table => starrySkyTreasurePoolListData = table, isListed: false);

    /// <summary>
    /// These lookups give null both when the table isn't there and when it lacks the id. The Update
    /// methods count on that to skip such entries.
    /// </summary>
    public RiduDivStoreItem? GetstarBoxStoreItemById(string designId) => riduDivStoreData?.Data.GetValueOrDefault(designId);
    public ThemeGiftItem? GetThemeGiftItemById(string designId) => themeLimitedGiftData?.Data.GetValueOrDefault(designId);
    public ThemeShopDesign? GetThemeShopItemById(string designId) => themeShopData?.Data.GetValueOrDefault(designId);
    public ThemeTaskDesign? GetThemeTaskItemById(string designId) => themeTaskData?.Data.GetValueOrDefault(designId);
    public DysonSphereTaskDesign? GetDysonSphereTaskItemById(string designId) => dysonSphereTaskData?.Data.GetValueOrDefault(designId);

    /// <summary>The player's ship is not yet what the item asks for.</summary>
    public bool CheckLock(RiduDivStoreItem sbsItem) => !string.IsNullOrEmpty(sbsItem.RequirementString)
        && !(My.ShipIfAny is { } ship
            && ExpressionHelper.EvaluateExpression(ship, My.User, sbsItem.RequirementString));

    /// <summary>A table of another day is fetched anew first. The player hears why that fails.</summary>
    public void WithTodays(ActivityProfile? table, Action<Action<Outcome>> download, Action go, Action? failed = null)
    {
        // Without a table, or with one of another day, go has to wait: a table stamped at 23:50 is
        // stale at 00:10, though just twenty minutes old, while one from 00:10 serves until
        // midnight. With a table of today, go runs at once, before this method returns.
        if (IsOfToday(table)) go();
        else download(ended =>
        {
            if (ended.Succeeded)
            {
                // The table parameter still refers to the old object here, so go should read the
                // manager's property to get the new one. A wait panel is left for go to hide.
                go();
                return;
            }
            // A caller may have put up a wait panel before coming here; it is hidden before the
            // error shows, and failed runs after both.
            AlertController.HideWaitPanel();
            AlertController.ShowError(ended.Message);
            failed?.Invoke();
        });
    }

    /// <summary>Adds the files that the activities' tables show.</summary>
    public void ExtractFileIdsByActivityManager(HashSet<int> fileIds)
    {
        // A new table whose rows show files has to be added to this list, or its files aren't
        // collected. Tables that haven't been fetched are null in it.
        ReadOnlySpan<ActivityProfile?> shown =
        [
            riduDivStoreData, themeActivityData, themeTaskData, themeLimitedGiftData, themeDailyOfferData, themeShopData, dysonSphereData,
            dysonSphereTaskData, continuePurchaseData, consumeTaskData, starrySkyTreasurePoolListData,
            starrySkyTreasureLotteryConsumptionData,
        ];
        // The ids are added to the caller's set, so one that several tables use is held once.
        foreach (ActivityProfile? table in shown) AssetDownloadHelper.ExtractFileIds(fileIds, table);
    }

    /// <summary>An activity that isn't live answers, too: then all stays as it was.</summary>
    /// <param name="keep">Gets none for a table that can't be read.</param>
    /// <param name="isListed">It has a button or a tab.</param>
    internal void Download<T>(string page, Action<Outcome>? handler, Action<T?> keep, bool isListed = true,
        [CallerMemberName] string name = "") where T : ActivityProfile, new() =>
        Send(Request.Json(page).With("t", nowDay.ToString(CultureInfo.InvariantCulture))
            .With("languageKey", LocalizationManager.Instance.CurrentServerLanguage), handler, reply =>
            {
                // Leaving here keeps the earlier table with its old stamp. If that stamp is of
                // another day, WithTodays will ask again the next time.
                if (!ActivityReplies.IsGood(reply.Text)) return;
                T? table = OvJsonObject.Create<T>(reply.Text);
                // Stamped before the table is handed on, so whoever gets it from the property or
                // from getActivityDic can already test it with IsOfToday.
                table?._lastRequestTime = UTCDateTime;
                // Runs with null as well, so an accepted reply that can't be read empties the
                // property, whereas a refused one leaves it alone.
                keep(table);
                // Files the table under its enumType and activityId; an earlier table with both
                // the same is replaced, others of that kind stay.
                if (isListed && table != null) Register(table);
            }, name);
}
