using Orvane.Game.Competition.Tournaments;
using Orvane.Game.Home.Scene.Hud;
using Orvane.Game.Regional.Channel;
using Orvane.Game.Regional.Events.DysonSphere;
using Orvane.Game.Regional.Events.StarParty;
using Orvane.Game.Regional.Events.Theme;
using Orvane.Game.Regional.League;
using Orvane.Game.Regional.LiveOps.Badges;
using Orvane.Game.Regional.LiveOps.Tables;
using Orvane.Game.Regional.Novice.Offers;
using Orvane.Game.Regional.Novice.Purchases;
using Orvane.Game.Regional.Novice.Shop;
using Orvane.Game.Regional.Novice.Week;

namespace Orvane.Game.Regional.LiveOps.Entrances;

/// <summary>The ways into the regional activities. A table of another day is fetched anew first.</summary>
public static class ActivityMenus
{
    private static ActivityManager Activities => ActivityManager.Instance;

    public static void Open(ChinaActivityType type)
    {
        // The theme's own tabs put out its badges.
        if (type is not (ChinaActivityType.Theme or ChinaActivityType.PurchasePanel or ChinaActivityType.NovicePanel))
            ActivityBadges.PutOut(ActivityBadges.Of(type));
        switch (type)
        {
            case ChinaActivityType.RiduDivStore:
                OpenToday(Activities.riduDivStoreData, Activities.DownloadRiduDivStoreData, ActivityID.RiduDivStore,
                    Activities.OpenRiduDivStoreMenuPanel, static () => RiduDivStorePanel.Open());
                break;
            case ChinaActivityType.Theme:
                OpenToday(Activities.themeActivityData, Activities.DownloadThemeActivityData, ActivityID.ThemeActivity,
                    Activities.OpenThemeActivityAllPanel, static () => ThemeAllPanel.Open());
                break;
            case ChinaActivityType.DysonSphere:
                OpenToday(Activities.dysonSphereData, Activities.DownloadDysonSphereData, ActivityID.DysonSphere,
                    Activities.OpenDysonSpherePanel, static () => DysonSphereActivityPanel.Open());
                break;
            case ChinaActivityType.PurchasePanel: PurchaseActivityPanel.Open(); break;
            case ChinaActivityType.NovicePanel: NoviceActivityAllPanel.Open(); break;
            case ChinaActivityType.StarPartyPanel: OpenStarParty(); break;
            case ChinaActivityType.FirstSale:
                Activities.isShowFirstPurchase = true;
                ChinaPromoMenuPanel.Open();
                break;
            case ChinaActivityType.BankPanel:
                ActivityBadges.PutOut(ActivityBadges.Bank);
                HomeMenus.Instance?.OpenBankMenu();
                break;
            case ChinaActivityType.DoveStore:
                ActivityBadges.PutOut(ActivityBadges.DoveMall);
                TournamentRewardShopMenuPanel.Open();
                break;
            case ChinaActivityType.HaoPingPanel: BindPhoneNumberPanel.Open(); break;
        }
    }

    /// <param name="fetchAndOpen">Asks first how the player stands in it.</param>
    private static void OpenToday(ActivityProfile? table, Action<Action<Outcome>> download, ActivityID activity,
        Action fetchAndOpen, Action open)
    {
        if (Activities.IsOfToday(table) && Activities._activityDataIsUptoDate.ContainsKey(activity))
        {
            open();
            return;
        }
        AlertController.ShowWaitPanel();
        Activities.WithTodays(table, download, fetchAndOpen);
    }

    private static void OpenStarParty() =>
        StarPartyActivityManager.Instance.DownLoadStarPartyData(static succeeded =>
        {
            if (!succeeded || StarPartyActivityManager.Instance.StarPartyAllInfo is not { } party) return;
            BaseChannelSDK.Instance.ReportStarPartyBuriedPoint(BuriedPointEnum.ClickStarPartyActivity, 0);
            HashSet<int> files = [];
            StarPartyActivityManager.Instance.ExtractFileIds(files, party);
            ChinaLeagueManager.Instance.DownloadAssetFiles(files, static () => StarPartyActivityPanel.Open());
        }, isShowLoading: true);
}
