namespace Orvane.Game.Ai;

/// <summary>The conditions and actions of which the orders of rooms and crew are made.</summary>
public sealed class AIManager : DesignManager<AIManager>;
