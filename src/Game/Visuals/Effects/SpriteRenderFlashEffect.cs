namespace Orvane.Game.Visuals.Effects;

/// <summary>Lets a picture flash.</summary>
public sealed class SpriteRenderFlashEffect : Component;
