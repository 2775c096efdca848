namespace Orvane.Game.Visuals.Crew;

/// <summary>Draws a line around a picture's shape.</summary>
public class SpriteOutline : Component;
