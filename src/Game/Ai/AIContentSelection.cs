namespace Orvane.Game.Ai;

/// <summary>One order in words.</summary>
public sealed class AIContentSelection : Component;
