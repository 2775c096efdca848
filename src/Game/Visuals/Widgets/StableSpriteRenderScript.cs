namespace Orvane.Game.Visuals.Widgets;

/// <summary>Shows a sprite of the table on a picture, by design or by key.</summary>
public sealed class StableSpriteRenderScript : Component;
