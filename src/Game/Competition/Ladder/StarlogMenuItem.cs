namespace Orvane.Game.Competition.Ladder;

/// <summary>One past battle.</summary>
public sealed class StarlogMenuItem : Component
{
    /// <summary>In some logs only trophies count, and a lost defence can have brought some.</summary>
    public void SetBattleLog(OvBattle thisBattle, bool showButtons, bool showTime, bool showTrophyRewardsOnly, bool hasDefeatWins) => Pending.Note();
}
