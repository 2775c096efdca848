namespace Orvane.Game.Regional.League;

/// <summary>A place in the league's ranks with its holder.</summary>
public sealed partial class ChinaLeagueRankDesign;
