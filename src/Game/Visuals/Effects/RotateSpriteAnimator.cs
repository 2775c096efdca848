namespace Orvane.Game.Visuals.Effects;

/// <summary>Spins a picture.</summary>
public sealed class RotateSpriteAnimator : Component;
