namespace Orvane.Game.Battle.Scene.Results;

/// <summary>What the player has won.</summary>
public sealed class VictoryPanel : Component;
