namespace Orvane.Game.Battle.Scene.Results;

/// <summary>What the player has lost.</summary>
public sealed class DefeatPanel : Component;
