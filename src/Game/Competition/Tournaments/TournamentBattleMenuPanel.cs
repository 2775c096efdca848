namespace Orvane.Game.Competition.Tournaments;

/// <summary>Starts a battle of the tournament.</summary>
public sealed class TournamentBattleMenuPanel : MenuPanel;
