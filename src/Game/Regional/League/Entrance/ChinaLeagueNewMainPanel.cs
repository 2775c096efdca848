using Orvane.Game.Home.Scene;
using Orvane.Game.Regional.Channel;
using Orvane.Game.Regional.League.Home;

namespace Orvane.Game.Regional.League.Entrance;

/// <summary>The entrance to the league: a card for each of its games. The subject takes the player to the game that they choose.</summary>
public sealed class ChinaLeagueNewMainPanel : MenuPanel<Action<ChinaLeagueGameType>>
{
    private ScrollList cardList = null!;
    private LeagueSignUp signUp = null!;

    private static ChinaLeagueManager League => ChinaLeagueManager.Instance;
    private static bool IsCurrent => League.chinaLeagueDataList.TrueForAll(static game => My.Now < game.EndTimeDate);

    protected override Action<ChinaLeagueGameType> Sample => static _ => { };

    public override void ShowMenu()
    {
        SoundManager.Instance.PlayMusic("ChinaLeagueBGM");
        base.ShowMenu();
    }

    public void OnClickClosedButton()
    {
        Report(BuriedPointEnum.ClickLeagueCloseButton);
        CloseMenu();
    }

    public void EventShopBtnClick()
    {
        Report(BuriedPointEnum.ClickLeagueShop);
        LeagueMenus.OpenShop();
    }

    public void OpenFragmentWarehousePanel()
    {
        Report(BuriedPointEnum.ClickLeagueStash);
        LeagueMenus.OpenStash();
    }

    public void OpenLeagueMainExtendPanel() => LeagueMenus.OpenMyEvent();

    protected override void Start()
    {
        signUp._gotoLeagueSceneDel = Subject;
        // The month may end while somebody stands here.
        Follow(static () => IsCurrent, isCurrent =>
        {
            if (isCurrent) cardList.Show(League.chinaLeagueDataList, signUp.GoToBattle);
            else RenewSeason();
        });
        Follow(static () => League.chinaLeagueDataList.Count(static game => game.HasJoined()), _ => cardList.Refresh());
    }

    protected override void OnDestroy()
    {
        (GameController.CurrentSceneController as MainSceneController)?.PlaySceneMusic();
        base.OnDestroy();
    }

    /// <summary>In a season's last second it is over already, but the server doesn't know of another one yet.</summary>
    private void RenewSeason() => LeagueEntrance.RenewSeason(() =>
    {
        if (this.Exists() && !IsCurrent) Object.After(1, RenewSeason);
    });

    private static void Report(BuriedPointEnum point) => BaseChannelSDK.Instance.ReportBuriedPoint(point);
}
