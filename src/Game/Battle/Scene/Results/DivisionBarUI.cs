namespace Orvane.Game.Battle.Scene.Results;

/// <summary>A bar with a mark at each step.</summary>
public sealed class DivisionBarUI : Component;
