namespace Orvane.Game.Competition.Tournaments;

/// <summary>The rules and prizes of the tournament.</summary>
public sealed class TournamentMenuPanel : MenuPanel;
