namespace Orvane.Game.Visuals.Effects;

/// <summary>Lets a picture pulse between opaque and faint.</summary>
public sealed class FadeSpriteAnimator : Component;
