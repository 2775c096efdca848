namespace Orvane.Game.Competition.Tournaments;

/// <summary>The same with the divisions of fleets, and where the month stands.</summary>
public sealed class DivisionTournamentMenuPanel : MenuPanel;
