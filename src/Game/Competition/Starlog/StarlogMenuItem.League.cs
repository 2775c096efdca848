using System.Globalization;
using Orvane.Game.Battle.Service;
using Orvane.Game.Regional.Channel;
using Orvane.Game.Regional.League;

namespace Orvane.Game.Competition.Starlog;

/// <summary>The row in the log of the regional league, where a battle changes the player's place.</summary>
public sealed partial class StarlogMenuItem
{
    private const int NewPlace = 1, Defended = 2, OldPlace = 3;

    private static int Arenas => ChinaLeagueManager.Instance.ChinaLeagueMainData?.LeagueSetting?.RankItemCount ?? int.MaxValue;

    public MineOutComeEnum mineOutCome { get; private set; }

    private string placeText = "";

    /// <summary>Tells the new place. Only those who were attacked watch how it was.</summary>
    public void IsShowButton(bool isShow)
    {
        inspectButton.Object.Active = shareButton.Object.Active = revengeButton.Object.Active = isShow;
        replayButton.Object.Active = !OvBattle.IsOwnAttack;
        mineOutCome = OutcomeForPlayer();
        placeText = DescribePlace(OvBattle.AdventureXml.Split(','));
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
    private string DescribePlace(string[] places)
    {
        // A win against somebody below moves nobody.
        bool moves = places.Length <= Defended || places[NewPlace] == places[Defended];
        return StarlogSummary.OutcomeOf(OvBattle) switch
        {
            OutcomeType.Draw => Describe("当前名次不变", NewPlace, "#19E1E1"),
            OutcomeType.AttackerWon when OvBattle.IsOwnAttack =>
                Describe(moves ? "当前名次升为" : "当前名次不变", NewPlace, "#19E1E1"),
            OutcomeType.AttackerWon when moves => Describe("当前名次降为", OldPlace, "red"),
            _ => "",
        };

        string Describe(string words, int field, string colour)
        {
            if (places.Length <= field) return "";
            // The last arena has the last place.
            bool hasPlace = !int.TryParse(places[field], CultureInfo.InvariantCulture, out int place) || place <= Arenas;
            string text = hasPlace ? words.Translate() + places[field].WithoutMarks() : "未上榜".Translate();
            return $"   <color={colour}>{text}</color>";
        }
    }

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
