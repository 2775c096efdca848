using Orvane.Game.Battle.Service;
using Orvane.Game.Home.Scene.Hud;
using Orvane.Game.Regional.League.Arena;
using Orvane.Game.Regional.League.Brawl;
using Orvane.Game.Regional.League.Season;
using Orvane.Game.Regional.League.Shop;
using Orvane.Game.Startup.Files;

namespace Orvane.Game.Regional.League;

/// <summary>
/// The ways from one panel of the league to another. Each fetches what the next one reads from the <see cref="ChinaLeagueManager"/>, and
/// the pictures of its rewards.
/// </summary>
public static partial class LeagueMenus
{
    private const string Question = "提示";

    private static ChinaLeagueManager League => ChinaLeagueManager.Instance;

    private static ChinaLeagueMainData Games => League.ChinaLeagueMainData ?? new();

    public static void OpenShop() => Fetch(ChinaLeagueDataType.RequestChinaLeagueShopInfo, 0, static () =>
    {
        HashSet<int> files = FilesOf(League.ChinaLeagueShopInfo?.StoreItemList.SelectMany(static good => good.Rewards));
        foreach (ChinaLeagueShopInfoDesign good in League.ChinaLeagueShopInfo?.StoreItemList ?? [])
            AssetDownloadHelper.ExtractFileIds(files, SpriteManager.Instance.GetSpriteById(good.ImageSpriteId));
        Open<ChinaLeagueShopPanel>(files);
    });

    public static void AddStarDiamond() => AskForShop("是否前往赛事商城购买星钻");

    /// <summary>Diamonds buy arcs. A player without diamonds can get some in the shop.</summary>
    public static void AddElectricArc()
    {
        if (Games.StarDiamond < 1) AskForShop("星钻不足，是否前往赛事商城购买");
        else Open<ChinaLeagueBuyElectricArcPanel>();
    }

    /// <summary>Asks in the region's words whether the player wants to go there.</summary>
    public static void AskForShop(string question) => AlertController.ShowOptionPanel(Question.Translate(), question.Translate(), OpenShop);

    public static void OpenStash() => Open<ChinaLeagueShopFragmentWarehousePanel>();

    public static void OpenHonorRanks() => Fetch(ChinaLeagueDataType.RequestChinaLeagueHonorRankInfo, Games.LeagueSetting?.Season ?? 0,
        static () => Open<ChinaLeagueGloryRankPanel>(FilesOf(League.ChinaLeagueHonorRankInfo?.RankList.SelectMany(static place =>
            place.Rewards))));

    /// <summary>The ranks of the brawl. They open also when nobody knows the player's own place.</summary>
    /// <param name="otherwise">Runs when the ranks can't be had.</param>
    public static void OpenBrawlRanks(Action? otherwise = null)
    {
        Fetch(ChinaLeagueDataType.RequestChinaLeagueBrawlRankInfo, Games.BrawlSetting?.Season ?? 0,
            static () => Fetch(ChinaLeagueDataType.RequestChinaLeagueBrawlUserInfo, 0, Show, Show), otherwise);

        static void Show() => Open<ChinaLeagueBrawlRankPanel>(
            FilesOf(League.ChinaLeagueBrawlRankInfo?.RewardConfigList.SelectMany(static place => place.Rewards)));
    }

    /// <summary>The ladder of arenas. It opens without its honors, too.</summary>
    public static void OpenArenas()
    {
        Fetch(ChinaLeagueDataType.RequestChinaLeagueMainInfo, 0,
            static () => Fetch(ChinaLeagueDataType.RequestChinaLeagueRankInfo, Games.LeagueSetting?.Season ?? 0,
                static () => Fetch(ChinaLeagueDataType.RequestChinaLeagueHonorRankInfo, 0, Show, Show)));

        static void Show() => OpenOverShip<ChinaLeagueRankPanel>(
            FilesOf(League.ChinaLeagueHonorRankInfo?.RankList.SelectMany(static place => place.Rewards)));
    }

    /// <summary>Shows how somebody else has done. The panel reads it when it is shown.</summary>
    public static void OpenMatchInfo(int userId) =>
        Fetch(ChinaLeagueDataType.RequestChinaLeagueHonorRankUserInfo, userId, static () => Open<ChinaLeagueMatchInfoPanel>());

    /// <summary>Shows what the player's battles for points have brought.</summary>
    public static void OpenBrawlLog() =>
        Fetch(ChinaLeagueDataType.RequestChinaLeagueBrawlPointChangeRecordInfo, 0, static () => Open<ChinaLeagueBrawlPointLogPanel>());

    public static void OpenMyEvent() =>
        Fetch(ChinaLeagueDataType.RequestChinaLeagueUserInfo, 0, static () => Open<ChinaLeagueMainExtendPanel>(FilesOf(
            League.ChinaLeagueUserInfo?.winAchievementInfo?.InfoList.SelectMany(static win => win.Rewards),
            League.ChinaLeagueUserInfo?.battleAchievementInfo?.InfoList.SelectMany(static stage => stage.Rewards))));

    public static void OpenBattleLog()
    {
        AlertController.ShowWaitPanel();
        BattleManager.Instance.GetChinaLeagueBattles(static _ => OpenOverShip<ChinaLeagueBattleLogPanel>(), 10, 0,
            ChinaLeagueGameType.None);
    }

    /// <summary>The next step follows only when all went well; the player has read what went wrong.</summary>
    public static void Fetch(ChinaLeagueDataType type, int argument, Action next, Action? otherwise = null)
    {
        AlertController.ShowWaitPanel();
        League.RequestChinaLeagueInfo(type, succeeded =>
        {
            AlertController.HideWaitPanel();
            if (succeeded) next();
            else otherwise?.Invoke();
        }, $"{argument}", isautoClose: false);
    }

    /// <summary>Letters, rewards and packs bring the league's currencies, too, and those lie aboard the ship at home.</summary>
    public static void CountPurse()
    {
        if (League.ChinaLeagueMainData?.LeagueSetting is { } ladder)
            League.RequestChinaLeagueInfo(ChinaLeagueDataType.RequestChinaLeagueGetCurrencyInfo, null, $"{ladder.Season}",
                isautoClose: false);
    }

    private static HashSet<int> FilesOf(params ReadOnlySpan<IEnumerable<OvResourceGroup>?> rewards)
    {
        HashSet<int> files = [];
        foreach (IEnumerable<OvResourceGroup>? some in rewards)
            foreach (OvResourceGroup reward in some ?? []) AssetDownloadHelper.ExtractFileIds(files, reward);
        return files;
    }

    /// <param name="shown">Hears of the panel, unless it isn't opened.</param>
    public static void Open<TPanel>(HashSet<int>? files = null, Action<TPanel>? shown = null) where TPanel : MenuPanel =>
        League.DownloadAssetFiles(files ?? [], () =>
        {
            AlertController.HideWaitPanel();
            if (Panels.Open<TPanel>() is { } panel) shown?.Invoke(panel);
        });

    /// <summary>Opens a panel that the league's ship has a button for, and gives up what the player had chosen there.</summary>
    public static void OpenOverShip<TPanel>(HashSet<int>? files = null, Action<TPanel>? shown = null) where TPanel : MenuPanel =>
        Open<TPanel>(files, panel =>
        {
            MainSceneUIManager.Instance?.PutEverythingDown();
            shown?.Invoke(panel);
        });
}
