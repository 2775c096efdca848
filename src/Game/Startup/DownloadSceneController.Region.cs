using Orvane.Game.Ai;
using Orvane.Game.Net.Account;
using Orvane.Game.Regional.Channel.Switches;
using Orvane.Game.Regional.Events.StarParty;
using Orvane.Game.Regional.League;
using Orvane.Game.Regional.LiveOps;
using Orvane.Game.Store;

namespace Orvane.Game.Startup;

/// <summary>The regional configuration, which every edition asks for, and the tables that only the regional one has.</summary>
public sealed partial class DownloadSceneController
{
    private void DownloadChinaConfigDesign()
    {
        ShowStep("ChinaConfigDesign");
        ActivityConfigManager.Instance.DownloadConfigDesign(Then(ended =>
        {
            if (!ended.Succeeded)
            {
                Stop("Oops", ended.Message);
                return;
            }
            if (Configuration.isChinaBuild)
            {
                AnnouncementConfigInfo? news = ActivityConfigManager.Instance.GetConfigData()?.announcementInfo;
                announcementButton.Active = !string.IsNullOrEmpty(news?.announcement);
                numberOfDesignTables += RegionalTables().Count;
                if (!UserManager.stationLogin) numberOfDesignTables += ActivityDownloads.Shown.Count;
                if (news?.bShow == 1 && !Channel.isReloadGame) ShowAnnouncementPanel();
            }
            Run(CheckForOutdatedDesignTablesOnDisk());
        }));
    }

    private void DownloadRegionalTables()
    {
        DownloadTables([.. RegionalTables()]);
        // The rest is about the player. The fleet's starbase takes part in nothing.
        if (UserManager.stationLogin) return;
        ChinaLeagueManager.Instance.RequestChinaLeagueInfo(ChinaLeagueDataType.ChinaLeagueMainData,
            static _ => { }, "0", isautoClose: true);
        StarPartyActivityManager.Instance.DownLoadStarPartyData(static _ => { }, isShowLoading: false);
        DownloadTables([.. ActivityDownloads.Shown]);
        if (FeatureManager.IsTapTapEnvironment) ActivityManager.Instance.RequestCommentInvitationData(static _ => { });
    }

    private static Action<Action<Outcome>>[] OffersForPlayer =>
    [
        ActivityManager.Instance.DownloadGiftPopupData, ActivityService.Instance.DownLoadUserPopupInfo,
        ActivityManager.Instance.DownloadHaoPingData,
    ];

    private static List<Action<Action<Outcome>>> RegionalTables() =>
    [
        ProductKeyManager.Instance.DownloadProductKeyDesigns, ProductManager.Instance.DownloadProductDesigns,
        ActivityConfigManager.Instance.DownloadQQConfigDesign, ChinaLeagueManager.Instance.DownLoadChinaCharacterCompositeData,
        AIManager.Instance.GetOneClickAIRequest, .. UserManager.stationLogin ? [] : OffersForPlayer,
    ];
}
