using Orvane.Game.Home.Rooms;
using Orvane.Game.Home.Rooms.Ships;
using Orvane.Game.Home.Scene;
using Orvane.Game.Home.Scene.Hud;
using Orvane.Game.Net.Account;
using Orvane.Game.Regional.Channel;
using Orvane.Game.Regional.League.Entrance;
using Orvane.Game.Startup.Files;
using Orvane.Model.Rules.Ships;

namespace Orvane.Game.Regional.League.Home;

/// <summary>
/// The way into the regional league, where the player has another ship: its main panel, the game that they choose there, the ship, and
/// all pictures of its scene. Each step begins the next one; one that fails leaves the player at home.
/// </summary>
public sealed class LeagueEntrance : HomePart<LeagueEntrance>
{
    private const string LoadingLeague = "加载中...", Leaving = "准备跳转", Trouble = "小问题", Failure = "出错啦";

    private static ChinaLeagueManager League => ChinaLeagueManager.Instance;

    /// <param name="index">0 from the airship that crosses the sky, 1 from the display, 2 for who comes back from the league.</param>
    public void OnClickGotoLeagueSceneButton(int index)
    {
        if (index is 0 or 1)
            BaseChannelSDK.Instance.ReportBuriedPoint(index == 0
                ? BuriedPointEnum.ClickLeagueEntrance1 : BuriedPointEnum.ClickLeagueEntrance2);
        AlertController.ShowWaitPanel(LoadingLeague.Translate());
        RenewSeason(OpenLeague);
    }

    /// <summary>The player has chosen a game of the league.</summary>
    public void LoadShipList(ChinaLeagueGameType gameType)
    {
        League.currChinaLeagueGameType = gameType;
        AlertController.ShowWaitPanel(Leaving.Translate());
        switch (gameType)
        {
            case ChinaLeagueGameType.BrawlGame: LoadLeagueGameBrawlUserInfo(); break;
            case ChinaLeagueGameType.LeagueGame: DownloadShipList(); break;
            default: AlertController.HideWaitPanel(); break;
        }
    }

    /// <summary>The game may have been open since last season, or have begun without the league.</summary>
    internal static void RenewSeason(Action goOn)
    {
        if (League.chinaLeagueDataList.Count > 0 && League.chinaLeagueDataList.TrueForAll(static game => My.Now < game.EndTimeDate))
        {
            goOn();
            return;
        }
        League.RequestChinaLeagueInfo(ChinaLeagueDataType.ChinaLeagueMainData, succeeded =>
        {
            if (succeeded) goOn();
            else AlertController.HideWaitPanel();
        }, "0", isautoClose: false);
    }

    private void OpenLeague()
    {
        if (!this.Exists()) return;
        League.RequestChinaLeagueInfo(ChinaLeagueDataType.RequestChinaLeagueMainInfo, succeeded =>
        {
            if (!this.Exists()) return;
            AlertController.HideWaitPanel();
            if (!succeeded) return;
            League.DownloadAssetFiles(AssetDownloadHelper.FilesOf((League.ChinaLeagueMainInfo?.LeaguePointSettings ?? [])
                .SelectMany(static setting => setting.Rewards)), () => ChinaLeagueNewMainPanel.Open(LoadShipList));
        }, "0", isautoClose: true);
    }

    private void LoadLeagueGameBrawlUserInfo() =>
        League.RequestChinaLeagueInfo(ChinaLeagueDataType.RequestChinaLeagueBrawlUserInfo, succeeded =>
        {
            if (!this.Exists()) return;
            if (succeeded) DownloadShipList();
            else StayHome(Failure, "加载数据错误 10229".Translate());
        }, "0", isautoClose: false);

    private void DownloadShipList() => League.DownloadShipList(this.WhileHere<LeagueShipList>(ended =>
    {
        if (ended.Succeeded) DownloadLeagueShip(League.currChinaLeagueGameType);
        else StayHome(Trouble, ended.Message);
    }), UserManager.Instance.userLogin.UserId);

    private void DownloadLeagueShip(ChinaLeagueGameType game) =>
        ShipManager.Instance.DownloadShip(this.WhileHere<OvShip>(ended =>
        {
            if (ended is not { Succeeded: true, Value: OvMainShip own })
            {
                StayHome(Trouble, ended.Message);
                return;
            }
            League.GetDailySuppliesSetting(this.WhileHere(supplied =>
            {
                if (supplied.Succeeded) DownloadLeagueFiles(own);
                else StayHome(Trouble, supplied.Message);
            }));
        }), UserManager.Instance.userLogin.UserId, isLeagueLogin: true, (int)game);

    private void DownloadLeagueFiles(OvMainShip ship)
    {
        HashSet<int> files = [];
        try
        {
            AddLeague(new FileGatherer(files), ship);
        }
        catch (Exception fault)
        {
            GameRun.Current.Log.Error(fault);
            AlertController.ShowAlert("Error".Translate(), "An error has occurred.".Translate() + fault.Message, isError: true,
                static () => GameController.ReloadGame());
            return;
        }
        League.DownloadAssetFiles(files, () =>
        {
            if (this.Exists()) EnterLeague(ship);
        });
    }

    /// <summary>All that the league's scene draws.</summary>
    private static void AddLeague(FileGatherer files, OvMainShip ship)
    {
        files.Add(ship);
        files.Add(RoomManager.Instance.roomDesignList.Where(room => room.Level == 1 || RoomWorks.IsReached(room, ship)));
        files.Add(RoomManager.Instance.missileDesignList);
        files.Add(League.GetDailySuppliesSettings());
    }

    private static void EnterLeague(OvMainShip ship)
    {
        HomeScene.Board(ship);
        UserManager.leagueLogin = true;
        Departures.Instance?.GoToScene("LeagueMainScene", "正在前往赛事舞台中~~~".Translate());
    }

    private static void StayHome(string title, string message)
    {
        AlertController.HideWaitPanel();
        AlertController.ShowAlert(title.Translate(), message, isError: true);
    }
}
