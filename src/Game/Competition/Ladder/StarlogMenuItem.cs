namespace Orvane.Game.Competition.Ladder;

/// <summary>One past battle.</summary>
public sealed class StarlogMenuItem : Component;
