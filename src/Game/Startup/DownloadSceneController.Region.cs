using Orvane.Game.Net.Account;
using Orvane.Game.Regional.Channel;
using Orvane.Game.Regional.Events.StarParty;
using Orvane.Game.Regional.League;
using Orvane.Game.Regional.LiveOps;
using Orvane.Game.Regional.Novice.Week;
using Orvane.Game.Store;

namespace Orvane.Game.Startup;

/// <summary>The regional configuration, which every edition asks for, and the tables that only the regional one has.</summary>
public sealed partial class DownloadSceneController
{
    private void DownloadChinaConfigDesign()
    {
        Tell("ChinaConfigDesign");
        InitiateDownload(ActivityConfigManager.Instance.DownloadConfigDesign, Then((message, success, _, _) =>
        {
            if (!success)
            {
                Stop("Oops", message);
                return;
            }
            if (Configuration.isChinaBuild)
            {
                announcementButton.Active = true;
                numberOfDesignTables += RegionalTables().Count;
                if (!UserManager.stationLogin) numberOfDesignTables += ActivityTables().Count;
                if (ActivityConfigManager.Instance.GetConfigData()?.announcementInfo?.bShow == 1 && !Channel.isReloadGame) ShowAnnouncementPanel();
            }
            Run(CheckForOutdatedDesignTablesOnDisk());
        }));
    }

    private void DownloadRegionalTables()
    {
        foreach (var download in RegionalTables()) InitiateDownload(download, Then(CompleteXMLDownload));
        ChinaLeagueManager.Instance.RequestChinaLeagueInfo(ChinaLeagueDataType.ChinaLeagueMainData, static _ => { }, "0", true);
        StarPartyActivityManager.Instance.DownLoadStarPartyData(static _ => { }, false);
        if (!UserManager.stationLogin)
            foreach (var download in ActivityTables()) InitiateDownload(download, Then(CompleteXMLDownload));
        if (FeatureManager.IsTapTapEnvironment) ActivityManager.Instance.RequestCommentInvitationData(static _ => { });
    }

    private static List<Action<OvsDownloadCompletionHandler>> RegionalTables() =>
    [
        ProductKeyManager.Instance.DownloadProductKeyDesigns, ProductManager.Instance.DownloadProductDesigns,
        ActivityConfigManager.Instance.DownloadQQConfigDesign, ChinaLeagueManager.Instance.DownLoadChinaCharacterCompositeData,
        ActivityManager.Instance.DownloadGiftPopupData, UserManager.Instance.DownLoadUserPopupInfo, UserManager.Instance.GetOneClickAIRequest,
        ActivityManager.Instance.DownloadHaoPingData,
    ];

    /// <summary>Those of the activities that are shown.</summary>
    private static List<Action<OvsDownloadCompletionHandler>> ActivityTables() =>
        [.. ActivityConfigManager.Instance.isShowAcId.Where(shown => shown.Value).SelectMany(shown => TablesOf(shown.Key))];

    private static Action<OvsDownloadCompletionHandler>[] TablesOf(ActivityID activity)
    {
        ActivityManager activities = ActivityManager.Instance;
        NoviceActivityManager novices = NoviceActivityManager.Instance;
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
