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
        string[] places = OvBattle.AdventureXml.Split(',');
        bool attacked = OvBattle.IsOwnAttack;
        // A win against somebody below moves nobody.
        bool moves = places.Length < 3 || places[NewPlace] == places[Defended];
        (mineOutCome, placeText) = (StarlogSummary.OutcomeOf(OvBattle), attacked) switch
        {
            _ when OvBattle.AdventureXml.Length == 0 => (MineOutComeEnum.None, ""),
            (OutcomeType.Draw, _) => (MineOutComeEnum.Draw, Place("#19E1E1", "当前名次不变".Translate(), NewPlace)),
            (OutcomeType.DefenderWon, _) => (attacked ? MineOutComeEnum.Lose : MineOutComeEnum.Win, ""),
            (OutcomeType.AttackerWon, true) => (MineOutComeEnum.Win, Place("#19E1E1", (moves ? "当前名次升为" : "当前名次不变").Translate(), NewPlace)),
            (OutcomeType.AttackerWon, false) => (MineOutComeEnum.Lose, moves ? Place("red", "当前名次降为".Translate(), OldPlace) : ""),
            _ => (MineOutComeEnum.None, ""),
        };
        Tell();
        replayButton.Object.Active = !attacked;

        // A record with too few of them says nothing. Below the last arena there is no place.
        string Place(string colour, string words, int field) => places.Length <= field ? ""
            : $"   <color={colour}>{(int.TryParse(places[field], CultureInfo.InvariantCulture, out int place) && place > Arenas ? "未上榜".Translate() : words + places[field].WithoutMarks())}</color>";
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
