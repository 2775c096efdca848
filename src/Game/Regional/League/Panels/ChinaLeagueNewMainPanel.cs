using Orvane.Game.Home.Rooms.Ships;
using Orvane.Game.Home.Scene;
using Orvane.Game.Home.Scene.Hud;
using Orvane.Game.Net.Account;
using Orvane.Game.Regional.Channel;

namespace Orvane.Game.Regional.League.Panels;

/// <summary>The entrance to the league: a card for each of its games. The subject takes the player to the game that they choose.</summary>
public sealed class ChinaLeagueNewMainPanel : MenuPanel<Action<ChinaLeagueGameType>>
{
    private const string Question = "提示", Over = "本届赛事已结束，请关注下届赛事", TooPoor = "船长大人，您的星币不足，请前往充值",
        Ticket = "赛事报名费用<color=#52FFAA>{0}星币</color>赠送{1}电弧数";

    private ScrollList cardList = null!;
    private Text electricArcText = null!, starDrillText = null!, signUpContentText = null!;
    private SceneObject signUpPanel = null!, optionPanel = null!;
    private ChinaLeagueDataBase? chosen;

    private static ChinaLeagueManager League => ChinaLeagueManager.Instance;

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

    public void OnAddStarDrillButtonClicked()
    {
        Report(BuriedPointEnum.ClickLeagueBuyStarDiamond);
        LeagueDoors.AddStarDiamond();
    }

    public void OnAddElectricArcButtonClicked()
    {
        Report(BuriedPointEnum.ClickLeagueBuyElectricArc);
        LeagueDoors.AddElectricArc();
    }

    public void EventShopBtnClick()
    {
        Report(BuriedPointEnum.ClickLeagueShop);
        LeagueDoors.OpenShop();
    }

    public void OpenFragmentWarehousePanel()
    {
        Report(BuriedPointEnum.ClickLeagueStash);
        LeagueDoors.OpenStash();
    }

    public void OpenLeagueMainExtendPanel() => LeagueDoors.OpenMyEvent();

    public void JoinGameClicked()
    {
        Report(BuriedPointEnum.ClickLeagueConfirmSignUp);
        if (chosen is not { } game) return;
        if (UserManager.Ridudiv < game.TicketRidudiv)
        {
            AlertController.ShowOptionPanel(Question.Translate(), TooPoor.Translate(), static () => HomeMenus.Instance?.OpenBankMenu());
            return;
        }
        LeagueDoors.Fetch(ChinaLeagueDataType.RequestChinaLeagueJoinLeagueGame, (int)game.GameType, () =>
        {
            if (!this.Exists()) return;
            optionPanel.Active = true;
            signUpPanel.Active = false;
            cardList.Refresh();
            ShipManager.Instance.GetCurrentResources(static () => GameController.CurrentUIManager?.UpdateUI());
        });
    }

    public void CloseLeagueSignUpPanelBtnClick() => signUpPanel.Active = false;

    public void OnGotoLeagueButtonClicked()
    {
        optionPanel.Active = false;
        if (chosen is { } game) Subject(game.GameType);
    }

    protected override void Start()
    {
        cardList.Show(League.chinaLeagueDataList, GoToBattle);
        Follow(static () => (League.ChinaLeagueMainData?.ElectricArc ?? 0, League.ChinaLeagueMainData?.StarDiamond ?? 0), purse =>
        {
            electricArcText.Value = $"{purse.Item1}";
            starDrillText.Value = $"{purse.Item2}";
        });
    }

    protected override void OnDestroy()
    {
        (GameController.CurrentSceneController as MainSceneController)?.PlayMusic();
        base.OnDestroy();
    }

    private static void Report(BuriedPointEnum point) => BaseChannelSDK.Instance.ReportBuriedPoint(point);

    private void GoToBattle(ChinaLeagueDataBase game)
    {
        chosen = game;
        signUpContentText.Value = Ticket.Translate(game.TicketRidudiv, game.StartElectricArc);
        if (!game.IsOpenNow()) AlertController.ShowAlert(Question.Translate(), Over.Translate());
        else if (!game.HasJoined()) signUpPanel.Active = true;
        else
        {
            Report(BuriedPointEnum.ClickLeagueFight1);
            Subject(game.GameType);
        }
    }
}
