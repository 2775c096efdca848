namespace Orvane.Game.Competition;

/// <summary>The monthly tournament: its phases and the divisions of fleets.</summary>
public sealed class TournamentManager : DesignManager<TournamentManager>;
