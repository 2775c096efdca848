using Orvane.Game.Battle.Service;
using Orvane.Game.Regional.Channel;
using Orvane.Game.Regional.League;
using Orvane.Model.Rules.Competition;

namespace Orvane.Game.Competition.Starlog;

/// <summary>The row in the log of the regional league, where a battle changes the player's place.</summary>
public sealed partial class StarlogMenuItem
{
    private const string Calm = "#19E1E1", Alarming = "red";

    private static int Arenas => ChinaLeagueManager.Instance.ChinaLeagueMainData?.LeagueSetting?.RankItemCount ?? int.MaxValue;

    public MineOutComeEnum mineOutCome { get; private set; }

    private string placeText = "";

    /// <summary>Tells the new place. Only those who were attacked watch how it was.</summary>
    public void IsShowButton(bool isShow)
    {
        inspectButton.Object.Active = shareButton.Object.Active = revengeButton.Object.Active = isShow;
        replayButton.Object.Active = !OvBattle.IsOwnAttack;
        mineOutCome = OutcomeForPlayer();
        placeText = DescribePlace();
        ShowSentence();
    }

    private MineOutComeEnum OutcomeForPlayer()
    {
        if (OvBattle.AdventureXml.Length == 0) return MineOutComeEnum.None;
        return StarlogSummary.OutcomeOf(OvBattle) switch
        {
            OutcomeType.Draw => MineOutComeEnum.Draw,
            OutcomeType.AttackerWon => OvBattle.IsOwnAttack ? MineOutComeEnum.Win : MineOutComeEnum.Lose,
            OutcomeType.DefenderWon => OvBattle.IsOwnAttack ? MineOutComeEnum.Lose : MineOutComeEnum.Win,
            _ => MineOutComeEnum.None,
        };
    }

    /// <summary>Where the battle left the player; empty when a defender won, who keeps the place.</summary>
    private string DescribePlace()
    {
        if (LadderStakes.Of(OvBattle) is not { } stakes) return "";
        return StarlogSummary.OutcomeOf(OvBattle) switch
        {
            OutcomeType.Draw => Describe("当前名次不变", stakes.Attacker, Calm),
            OutcomeType.AttackerWon when OvBattle.IsOwnAttack =>
                Describe(stakes.MovesBoth ? "当前名次升为" : "当前名次不变", stakes.Attacker, Calm),
            OutcomeType.AttackerWon when stakes.MovesBoth => Describe("当前名次降为", stakes.Defender, Alarming),
            _ => "",
        };
    }

    /// <summary>The last arena has the last place.</summary>
    private static string Describe(string words, int place, string color) =>
        $"   <color={color}>{(place <= Arenas ? $"{words.Translate()}{place}" : "未上榜".Translate())}</color>";

    private void ReportLeagueReplay()
    {
        BuriedPointEnum? point = mineOutCome switch
        {
            MineOutComeEnum.Win => BuriedPointEnum.ClickLeaguePlayBackWin,
            MineOutComeEnum.Lose => BuriedPointEnum.ClickLeaguePlayBackLose,
            MineOutComeEnum.Draw => BuriedPointEnum.ClickLeaguePlayBackTimeout,
            _ => null,
        };
        if (point is { } known) BaseChannelSDK.Instance.ReportBuriedPoint(known);
    }
}
