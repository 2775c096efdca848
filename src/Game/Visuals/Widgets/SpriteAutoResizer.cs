namespace Orvane.Game.Visuals.Widgets;

/// <summary>Draws a sprite as large as its object.</summary>
public class SpriteAutoResizer : Component;
