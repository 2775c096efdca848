using Orvane.Game.Home.Rooms.Ships;
using Orvane.Game.Home.Scene;
using Orvane.Game.Home.Scene.Hud;
using Orvane.Game.Net.Account;
using Orvane.Game.Regional.Channel;

namespace Orvane.Game.Regional.League.Home;

/// <summary>The way back from the league to the player's own ship, which is as they left it.</summary>
public sealed class LeagueExit : Departures
{
    private const string Preparing = "准备返回", Returning = "正在返回主场景...", Trouble = "大问题";

    public override void MissionButtonClicked() => DownloadShip(Homecoming.Jump);

    public void Return2ButtonClicked() => DownloadShip(Homecoming.FromLeague);

    /// <summary>The player stays in the league when their ship doesn't come.</summary>
    private void DownloadShip(Homecoming way)
    {
        BaseChannelSDK.Instance.ReportBuriedPoint(BuriedPointEnum.ClickLeagueReturn);
        AlertController.ShowWaitPanel(Preparing.Translate());
        ShipManager.Instance.DownloadShip(this.WhileHere<OvShip>(ended =>
        {
            if (ended is not { Succeeded: true, Value: OvMainShip own })
            {
                AlertController.HideWaitPanel();
                AlertController.ShowAlert(Trouble.Translate(), ended.Message, isError: true);
                return;
            }
            HomeScene.Board(own);
            UserManager.leagueLogin = false;
            MainSceneController.Enter(way, Returning.Translate());
        }), UserManager.Instance.userLogin.UserId);
    }
}
