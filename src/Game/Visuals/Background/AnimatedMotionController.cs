namespace Orvane.Game.Visuals.Background;

/// <summary>Carries something across the sky.</summary>
public sealed class AnimatedMotionController : Component;
