namespace Orvane.Game.Regional.League.Entrance;

/// <summary>The rules of one of the league's games.</summary>
public sealed class ChinaLeagueHelpPanel : MenuPanel<ChinaLeagueGameType>
{
    private const string NoCommands = "Your ship fights by its orders alone. Write them before you sign up: nobody can command it in battle.";

    private static readonly string[] ladder =
    [
        NoCommands,
        "擂台从第一座排到最后一座，每座只有一位擂主。",
        "挑战擂主需要消耗电弧，获胜即可与擂主交换名次。",
        "获胜即得荣耀凭证，擂主每逢整点再得，休息时间除外。",
        "每次挑战之后，擂台休息十分钟。",
        "An arena is yours for {HolderTime}. Whenever you come by the league, they begin anew.",
        "挑战次数和首次获胜都有奖励，请在“我的赛事”中领取。",
        "赛季结束时，每座擂台荣耀最多的舰长获得大奖。",
    ],
    brawl =
    [
        NoCommands,
        "每次进攻前选择积分，胜则获得，败则扣除。",
        "积分越高，消耗的电弧越多。",
        "防守不会扣除积分，防守成功可获得对方的积分。",
        "积分为零时，可以用星钻复活，次数有限。",
        "进攻次数足够才能上榜，赛季结束时按排名发放奖励。",
    ];

    private Text descText = null!;

    protected override ChinaLeagueGameType Usual => ChinaLeagueGameType.LeagueGame;

    public static string RulesOf(ChinaLeagueGameType game) =>
        string.Join("\n\n", (game == ChinaLeagueGameType.BrawlGame ? brawl : ladder).Select(static rule => rule.Translate()));

    public override void ShowMenu()
    {
        descText.Value = RulesOf(Subject);
        base.ShowMenu();
    }
}
