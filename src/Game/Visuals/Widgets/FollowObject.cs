namespace Orvane.Game.Visuals.Widgets;

/// <summary>Keeps its object where another one is.</summary>
public sealed class FollowObject : Component;
