namespace Orvane.Game.Visuals.Core;

/// <summary>Keeps the colour that a picture has apart from what its groups do to it.</summary>
public sealed class SpriteRendererOverride : Component;
