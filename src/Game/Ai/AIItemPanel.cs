namespace Orvane.Game.Ai;

/// <summary>Shows the orders that a book holds, and writes them over those of a room or a crew member.</summary>
public sealed class AIItemPanel : Component;
