using Orvane.Game.Home.Scene.Hud;
using Orvane.Game.Regional.Channel;
using Orvane.Model.Rules.Competition;

namespace Orvane.Game.Regional.League.Home;

/// <summary>The buttons that lead to battles, their records and ranks, and to what they cost.</summary>
public sealed class LeagueChallenges : HomePart<LeagueChallenges>
{
    private const string Question = "提示", Fault = "出错了", NoBrawl = "获取Brawl数据出错，请重新加载", NotNow = "未到大乱斗战斗时间",
        HasBegun = "A new season has begun. You can sign up for it at the league's entrance. Do you want to go there?",
        NoMoreLives = "本届赛事已达到最大复活次数，祝下届赛事更上一层楼！",
        AskForLife = "您当前积分为0，是否支付{0}星钻复活？",
        TooPoor = "星钻不足，是否前往赛事商城购买";

    private static ChinaLeagueManager League => ChinaLeagueManager.Instance;

    public void OnClickRecordsButton()
    {
        BaseChannelSDK.Instance.ReportBuriedPoint(BuriedPointEnum.ClickLeagueRecords2);
        LeagueMenus.OpenBattleLog();
    }

    public void OnClickRankMenu()
    {
        BaseChannelSDK.Instance.ReportBuriedPoint(BuriedPointEnum.ClickLeagueFight2);
        LeagueEntrance.RenewSeason(LeagueMenus.OpenArenas);
    }

    public void OnClickAddStarDiamond() => LeagueMenus.AddStarDiamond();
    public void OnClickAddElectricArc() => LeagueMenus.AddElectricArc();

    public void OnClickBrawlRankButton() => LeagueMenus.OpenBrawlRanks(static () =>
        AlertController.ShowAlert("小问题".Translate(), "获取排行榜数据出错啦".Translate()));

    /// <summary>Attacks somebody for the chosen stake. A player without points has to buy themselves back in.</summary>
    public void OnClickBrawlBattle() => LeagueEntrance.RenewSeason(FightForPoints);

    /// <summary>
    /// The ship here is that of one season. Whoever stays past its end has to sign up for the next one, and is asked whether they want to.
    /// </summary>
    internal static bool IsInSeason(ChinaLeagueDataBase? game)
    {
        if (game?.HasJoined() != false) return true;
        AlertController.ShowOptionPanel(Question.Translate(), HasBegun.Translate(),
            static () => (Departures.Instance as LeagueExit)?.Return2ButtonClicked());
        return false;
    }

    private static void FightForPoints()
    {
        if (League.ChinaLeagueMainData is not { BrawlSetting: { } brawl } purse)
            AlertController.ShowAlert(Fault.Translate(), NoBrawl.Translate(), isError: true);
        else if (!brawl.IsFought(My.Now)) AlertController.ShowAlert(Question.Translate(), NotNow.Translate());
        else if (!IsInSeason(brawl)) return;
        else if (League.ChinaLeagueBrawlUserInfo?.UserInfo is { } fighter && BrawlRules.IsOut(fighter.BrawlScore))
            OfferLife(brawl, fighter.RebornTimes, purse.StarDiamond);
        else if (brawl.currentBrawlScoreItem.electricArc > purse.ElectricArc) LeagueMenus.AddElectricArc();
        else LeagueMainSceneController.Instance?
            .AcceptLeagueBrawlBattle(brawl.currentBrawlScoreItem.score, brawl.currentBrawlScoreItem.electricArc);
    }

    private static void OfferLife(ChinaLeagueBrawlData brawl, int lives, int diamonds)
    {
        if (!brawl.CanComeBack(lives))
        {
            AlertController.ShowOptionPanel(Question.Translate(), NoMoreLives.Translate(), static () => { });
            return;
        }
        AlertController.ShowOptionPanel(Question.Translate(), AskForLife.Translate(brawl.RebornStarDiamond), () =>
        {
            if (diamonds < brawl.RebornStarDiamond) LeagueMenus.AskForShop(TooPoor);
            else LeagueMenus.Fetch(ChinaLeagueDataType.RequestChinaLeagueBrawlRebornInfo, 0, static () => { });
        });
    }
}
