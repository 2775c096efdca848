namespace Orvane.Game.Competition.Tournaments;

/// <summary>The prizes of a tournament without divisions.</summary>
public sealed class TournamentMenuPanel : MenuPanel;
