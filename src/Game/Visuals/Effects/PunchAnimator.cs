namespace Orvane.Game.Visuals.Effects;

/// <summary>Lets its object pulse in size for a while.</summary>
public sealed class PunchAnimator : Component;
