namespace Orvane.Game.Battle.Crew;

/// <summary>One cell of a ship.</summary>
public sealed class Grid;
