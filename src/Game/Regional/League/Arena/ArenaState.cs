namespace Orvane.Game.Regional.League.Arena;

/// <summary>Whether the player can challenge an arena's holder now.</summary>
public enum ArenaState { Own, Fought, Resting, Open }
