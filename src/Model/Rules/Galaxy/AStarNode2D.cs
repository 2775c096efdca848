namespace Orvane.Model.Rules.Galaxy;

/// <summary>A star system on a way, and the seconds from the way's start to it.</summary>
public sealed record AStarNode2D(int SystemId, double TotalCost, AStarNode2D? Parent = null);
