namespace Orvane.Game.Visuals.Widgets;

/// <summary>Keeps a piece of a menu above something in the world.</summary>
public sealed class FollowTargetUI : Component;
