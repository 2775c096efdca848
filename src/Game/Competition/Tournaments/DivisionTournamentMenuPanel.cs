namespace Orvane.Game.Competition.Tournaments;

/// <summary>The tournament's month: its phases, its rules and the prizes of each division.</summary>
public sealed class DivisionTournamentMenuPanel : MenuPanel;
