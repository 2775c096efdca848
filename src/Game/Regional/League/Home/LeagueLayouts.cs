using Orvane.Game.Home.Rooms.Ships;
using Orvane.Game.Home.Scene;
using Orvane.Game.Home.Scene.Hud;
using Orvane.Game.Net.Account;
using Orvane.Game.Regional.Channel;
using Orvane.Game.Regional.League.Layouts;

namespace Orvane.Game.Regional.League.Home;

/// <summary>The ships that the player has put together for the league: one of them is here, and can be begun anew.</summary>
public sealed class LeagueLayouts : HomePart<LeagueLayouts>
{
    private const string Clear = "清空布局", SureToClear = "您确定要清空当前存档布局吗", Clearing = "清空布局中", Reloading = "正在前往新联赛...", Trouble = "小问题";

    private static ChinaLeagueManager League => ChinaLeagueManager.Instance;
    private static int Player => UserManager.Instance.userLogin.UserId;

    public void OnClickLayoutPanel() => WithList("Please wait...", static () => LeagueMenus.OpenOverShip<ChinaLeagueShipListPanel>());

    public void OnClickResetLayout() => AlertController.ShowOptionPanel(Clear.Translate(), SureToClear.Translate(), ResetLayout);

    /// <summary>
    /// Boards another ship, for which the league's home is built anew, whether or not its list comes, too.
    /// </summary>
    /// <param name="failed">Hears why the player keeps the ship that they have.</param>
    public static void PutToUse(Component asker, int index, Action<Outcome> failed)
    {
        AlertController.ShowWaitPanel("正在加载新布局。。。".Translate());
        ShipManager.Instance.UseSaveIndex(asker.WhileHere<OvShip>(ended =>
        {
            if (!ended.Succeeded)
            {
                AlertController.HideWaitPanel();
                failed(ended);
                return;
            }
            League.ClearShipList();
            League.DownloadShipList(asker.WhileHere<LeagueShipList>(_ => ComeAboard(ended)), Player);
        }), Player, index);
    }

    private void ResetLayout()
    {
        BaseChannelSDK.Instance.ReportBuriedPoint(BuriedPointEnum.ClickLeagueClearLayout);
        WithList(Clearing, () =>
        {
            AlertController.ShowWaitPanel(Clearing.Translate());
            ShipManager.Instance.ClearShip(this.WhileHere<OvShip>(ComeAboard), Player, League.GetCurUseShipLayoutIndex());
        });
    }

    /// <summary>Fetches the player and this ship anew: it has become another, or the game knows something else than the server.</summary>
    public void ComeAboardAgain()
    {
        AlertController.ShowWaitPanel(Reloading.Translate());
        UserManager.Instance.GetCurrentUser(known => ShipManager.Instance.DownloadShip(this.WhileHere<OvShip>(fetched =>
        {
            if (known.Succeeded && fetched.Succeeded) ComeAboard(fetched);
            else GameController.ReloadGame();
        }), Player, isLeagueLogin: true, (int)League.currChinaLeagueGameType));
    }

    private static void ComeAboard(Outcome<OvShip> ended)
    {
        if (!ended.Succeeded)
        {
            ShowTrouble(ended.Message);
            return;
        }
        if (ended.Value is OvMainShip own) HomeScene.Board(own);
        Departures.Instance?.GoToScene(nameof(GameSceneName.LeagueMainScene), Reloading.Translate());
    }

    /// <summary>Goes on when the game knows all layouts.</summary>
    private void WithList(string wait, Action goOn)
    {
        if (League.GetShipList() != null)
        {
            goOn();
            return;
        }
        League.DownloadShipList(this.WaitForAnswer<LeagueShipList>(ended =>
        {
            if (ended.Succeeded) goOn();
            else ShowTrouble(ended.Message);
        }, wait.Translate()), Player);
    }

    private static void ShowTrouble(string message)
    {
        AlertController.HideWaitPanel();
        AlertController.ShowAlert(Trouble.Translate(), message, isError: true);
    }
}
