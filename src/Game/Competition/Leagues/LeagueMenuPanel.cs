namespace Orvane.Game.Competition.Leagues;

/// <summary>All trophy leagues, the player's own among them.</summary>
public sealed class LeagueMenuPanel : MenuPanel;
