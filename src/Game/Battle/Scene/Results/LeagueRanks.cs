using Orvane.Game.Battle.Service;
using Orvane.Game.Regional.League;

namespace Orvane.Game.Battle.Scene.Results;

/// <summary>Who stands where after a battle for a place in the league.</summary>
internal sealed record LeagueRanks(ChinaLeaguePlayerRankResultStruct Winner, ChinaLeaguePlayerRankResultStruct Loser, bool BringsHonor)
{
    /// <summary>Null for any other battle.</summary>
    public static LeagueRanks? Of(BattleEnd end)
    {
        OvBattle battle = end.Battle;
        if (battle.BattleType != BattleType.NewLeague || end.Outcome != OutcomeType.AttackerWon) return null;
        // The first battle after a start may be one that was left in the middle.
        (int Attacker, int Place, int Defender)? places = (end.IsReplay ? null : Present()) ?? Recorded(battle.AdventureXml);
        if (places is not { } found) return null;
        return new(new(battle.AttackingShipName, found.Attacker, playerWon: true, found.Place),
            new(battle.DefendingShipName, found.Defender, playerWon: false, 0),
            ChinaLeagueManager.Instance.ChinaLeagueMainData?.LeagueSetting?.IsTimeToGetHonor(battle.BattleEndDate) == true);
    }

    /// <summary>The ranks as they are now. Both captains change places when the lower one wins.</summary>
    private static (int, int, int)? Present() =>
        BattleManager.Instance.GetDefenderDesign()?.Ranking is { } theirs
        && ChinaLeagueManager.Instance.ChinaLeagueMainInfo?.UserInfo?.Ranking is { } own
            ? (Math.Min(own, theirs), theirs, Math.Max(own, theirs)) : null;

    private static (int, int, int)? Recorded(string text) =>
        text.Split(',') is [_, var attacker, var place, var defender, ..]
            ? (attacker.ToNumber(), place.ToNumber(), defender.ToNumber()) : null;
}
