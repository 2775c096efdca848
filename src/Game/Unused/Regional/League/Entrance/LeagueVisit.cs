namespace Orvane.Game.Regional.League.Entrance;

/// <summary>How somebody comes to the league.</summary>
/// <param name="Enter">Takes them to the game that they choose.</param>
public sealed record LeagueVisit(LeaguePanelEntranceEnum Entrance, Action<ChinaLeagueGameType> Enter);
