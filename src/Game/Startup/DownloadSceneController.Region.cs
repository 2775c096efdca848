using Orvane.Game.Ai;
using Orvane.Game.Regional.Channel.Switches;
using Orvane.Game.Regional.Events.StarParty;
using Orvane.Game.Regional.League;
using Orvane.Game.Regional.LiveOps;
using Orvane.Game.Store;

namespace Orvane.Game.Startup;

/// <summary>The regional configuration, which every edition asks for, and the tables that only the regional one has.</summary>
public sealed partial class DownloadSceneController
{
    private async Task DownloadChinaConfigDesign()
    {
        GameHooks.Current.ReportStep(BuriedPointEnum.ShowProgressBar);
        await Fetch(ActivityConfigManager.Instance.DownloadConfigDesign);
        if (!Edition.Current.HasEvents) return;
        AnnouncementConfigInfo? news = ActivityConfigManager.Instance.GetConfigData()?.announcementInfo;
        announcementButton.Active = !string.IsNullOrEmpty(news?.announcement);
        if (news?.bShow == 1 && !Channel.isReloadGame) ShowAnnouncementPanel();
    }

    /// <summary>The tables that only the regional edition has, and what it offers the player.</summary>
    private Func<Task>[] RegionalTables()
    {
        if (!Edition.Current.HasEvents) return [];
        Func<Task>[] tables =
        [
            Asking(ProductKeyManager.Instance.DownloadProductKeyDesigns), Asking(ProductManager.Instance.DownloadProductDesigns),
            Asking(ActivityConfigManager.Instance.DownloadQQConfigDesign),
            Asking(ChinaLeagueManager.Instance.DownLoadChinaCharacterCompositeData), Asking(AIManager.Instance.GetOneClickAIRequest),
        ];
        if (!My.Place.Offers.Advertises) return tables;
        // An offer that can't be had keeps nobody from playing.
        return [.. tables, .. OffersForPlayer.Concat(ActivityDownloads.Shown).Select(ask => (Func<Task>)(() => Hear(ask)))];
    }

    /// <summary>Asks for news of the region's activities. Nobody waits for them.</summary>
    private static void AskForRegionalNews()
    {
        if (!Edition.Current.HasEvents || !My.Place.Offers.Advertises) return;
        ChinaLeagueManager.Instance.RequestChinaLeagueInfo(ChinaLeagueDataType.ChinaLeagueMainData,
            static _ => { }, "0", isautoClose: true);
        StarPartyActivityManager.Instance.DownLoadStarPartyData(static _ => { }, isShowLoading: false);
        if (!FeatureManager.IsTapTapEnvironment) return;
        ActivityManager.Instance.RequestCommentInvitationData(static _ => { });
        ActivityManager.Instance.RequestGameBenefitsData(static _ => { });
    }

    private static Action<Action<Outcome>>[] OffersForPlayer =>
    [
        ActivityManager.Instance.DownloadGiftPopupData, ActivityService.Instance.DownLoadUserPopupInfo,
        ActivityManager.Instance.DownloadHaoPingData,
    ];
}
