using Orvane.Game.Home.Scene.Hud;
using Orvane.Game.Regional.Channel;
using Orvane.Game.Store.Payments;
using Orvane.Model.Rules.Competition;

namespace Orvane.Game.Regional.League.Entrance;

/// <summary>The way into a game of the league. Whoever hasn't joined it yet reads what that costs, and can go on afterwards.</summary>
public sealed class LeagueSignUp : Component
{
    private const string Question = "提示";

    private Text signUpContentText = null!;
    private SceneObject signUpPanel = null!, optionPanel = null!;
    private ChinaLeagueDataBase? currLeagueData;

    /// <summary>Takes the player there.</summary>
    public Action<ChinaLeagueGameType> _gotoLeagueSceneDel = static _ => { };

    public void GoToBattle(ChinaLeagueDataBase game)
    {
        if (!game.IsOpenNow()) AlertController.ShowAlert(Question.Translate(), "本届赛事已结束，请关注下届赛事".Translate());
        else if (!game.HasJoined()) Offer(game);
        else
        {
            BaseChannelSDK.Instance.ReportBuriedPoint(BuriedPointEnum.ClickLeagueFight1);
            _gotoLeagueSceneDel(game.GameType);
        }
    }

    public void Offer(ChinaLeagueDataBase game)
    {
        currLeagueData = game;
        signUpContentText.Value = "赛事报名费用<color=#52FFAA>{0}星币</color>赠送{1}电弧数".Translate(game.TicketRidudiv, game.StartElectricArc)
            + (game.Takes(My.Ship) ? "" : "\n" + "Only ships of level {0} and above can join.".Translate(game.MinLevel));
        signUpPanel.Active = true;
        optionPanel.Active = false;
    }

    public void JoinGameClicked()
    {
        BaseChannelSDK.Instance.ReportBuriedPoint(BuriedPointEnum.ClickLeagueConfirmSignUp);
        if (currLeagueData is not { } game) return;
        // Nobody buys ridudiv for a game that doesn't take their ship. The server tells them so.
        if (My.Purse.Ridudiv < game.TicketRidudiv && game.Takes(My.Ship))
        {
            AlertController.ShowOptionPanel(Question.Translate(),
                "船长大人，您的星币不足，请前往充值".Translate() + Till.TellOfWait(game.TicketRidudiv - My.Purse.Ridudiv),
                static () => HomeMenus.Instance?.OpenBankMenu());
            return;
        }
        LeagueMenus.Fetch(ChinaLeagueDataType.RequestChinaLeagueJoinLeagueGame, (int)game.GameType, () =>
        {
            if (!this.Exists()) return;
            optionPanel.Active = true;
            signUpPanel.Active = false;
        });
    }

    /// <summary>Called when the player doesn't want to join now.</summary>
    public void CloseLeagueSignUpPanelBtnClick() => signUpPanel.Active = optionPanel.Active = false;

    public void OnGotoLeagueButtonClicked()
    {
        optionPanel.Active = false;
        if (currLeagueData is { } game) _gotoLeagueSceneDel(game.GameType);
    }
}
