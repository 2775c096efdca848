/*
 * Gathers the table downloads for the regional activities that are switched on. Shown takes the
 * activities flagged true in the configuration and joins what TablesOf returns for each into one
 * list. Nothing is fetched here: the entries are methods that the caller runs, each with a
 * callback for its Outcome.
 */
using Orvane.Game.Regional.Channel.Switches;
using Orvane.Game.Regional.Novice.Week;

namespace Orvane.Game.Regional.LiveOps;

/// <summary>The tables of the regional activities, which a game fetches as it starts.</summary>
public static class ActivityDownloads
{
    /// <summary>The downloads of the activities that are shown.</summary>
    public static List<Action<Action<Outcome>>> Shown =>
        [.. ActivityConfigManager.Instance.isShowAcId.Where(shown => shown.Value).SelectMany(shown => TablesOf(shown.Key))];

    /// <summary>
    /// An activity may need several tables, so the list can be longer than the number of
    /// activities: with DysonSphere and DailyTasks on and ThemeShop off, it holds 1 + 2 = 3
    /// downloads.
    /// </summary>
    private static Action<Action<Outcome>>[] TablesOf(ActivityID activity)
    {
        ActivityManager activities = ActivityManager.Instance;
        NoviceActivityManager novices = NoviceActivityManager.Instance;
        // An activity without a line here falls to the empty default and adds no download, with no
        // error to tell of it. A new activity that has tables therefore needs its own line, with
        // every table it reads.
        return activity switch
        {
            ActivityID.RiduDivStore => [activities.DownloadRiduDivStoreData],
            ActivityID.ThemeActivity => [activities.DownloadThemeActivityData],
            ActivityID.ThemeTask => [activities.DownloadThemeTaskData],
            ActivityID.ThemeDailyGift => [activities.DownloadThemeDailyOfferData],
            ActivityID.ThemeLimitedGift => [activities.DownloadThemeLimitedGiftData],
            ActivityID.ThemeShop => [activities.DownloadThemeShopData],
            ActivityID.DysonSphere => [activities.DownloadDysonSphereData],
            ActivityID.DailyTasks => [activities.DownloadDysonSphereTaskData, activities.DownLoadDysonSphereTaskStageData],
            ActivityID.PurchaseRebate => [activities.DownloadPurchaseRebateData],
            ActivityID.MonthlySupply => [activities.DownloadMonthCardData],
            ActivityID.ContinuePurchase => [activities.DownloadContinuePurchaseData],
            ActivityID.ConsumeTask => [activities.DownloadConsumeTaskData],
            ActivityID.BoostingGift => [activities.DownloadBoostingGiftData],
            ActivityID.StarrySkyTreasure =>
                [activities.DownloadStarrySkyTreasureLotteryConsumptionData, activities.DownloadStarrySkyTreasurePoolListData],
            ActivityID.NoviceTripleRecharge => [novices.DownloadNoviceTripleRechargeData],
            ActivityID.NoviceTask => [novices.DownloadNoviceTaskData],
            ActivityID.NovicePasses => [novices.DownloadNovicePassesData],
            ActivityID.NoviceSpecialOfferPack => [novices.DownloadNoviceSpecialOfferPackData],
            ActivityID.NoviceFreeGift => [novices.DownloadNoviceFreeGiftData],
            ActivityID.NoviceChargeTotal => [novices.DownloadNoviceChargeTotalData],
            ActivityID.NoviceExchange => [novices.DownloadNoviceExchangeData],
            _ => [],
        };
    }
}
