namespace Orvane.Game.Battle.Crew;

/// <summary>The cells of a ship, and the ways of its crew over them.</summary>
public sealed class GridMap;
