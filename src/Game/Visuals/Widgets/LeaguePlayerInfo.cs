namespace Orvane.Game.Visuals.Widgets;

/// <summary>The card that tells the player of a new league.</summary>
public sealed class LeaguePlayerInfo : Component
{
    /// <summary>Up after a promotion.</summary>
    public void UpdateUI(OvLeague league, bool isUp) => Pending.Note();
}
