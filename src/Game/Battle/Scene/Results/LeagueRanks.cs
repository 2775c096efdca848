using Orvane.Game.Battle.Service;
using Orvane.Game.Regional.League;
using Orvane.Model.Rules.Competition;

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
        if (((end.IsReplay ? null : Present()) ?? LadderStakes.Of(battle)) is not { } stakes) return null;
        return new(new(battle.AttackingShipName, stakes.Attacker, playerWon: true, stakes.Arena),
            new(battle.DefendingShipName, stakes.Defender, playerWon: false, 0),
            ChinaLeagueManager.Instance.ChinaLeagueMainData?.LeagueSetting?.IsTimeToGetHonor(battle.BattleEndDate) == true);
    }

    /// <summary>The ranks as they are now. Both captains change places when the lower one wins.</summary>
    private static LadderStakes? Present() =>
        BattleManager.Instance.GetDefenderDesign()?.Ranking is { } theirs
        && ChinaLeagueManager.Instance.ChinaLeagueMainInfo?.UserInfo?.Ranking is { } own
            ? new(0, Math.Min(own, theirs), theirs, Math.Max(own, theirs)) : null;
}
