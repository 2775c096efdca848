namespace Orvane.Game.Ai;

/// <summary>The orders of a room or a crew member.</summary>
public sealed class AIMenuPanel : MenuPanel;
