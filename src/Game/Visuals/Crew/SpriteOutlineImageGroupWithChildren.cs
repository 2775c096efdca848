namespace Orvane.Game.Visuals.Crew;

/// <summary>One outline for all pictures of a crew member in a menu.</summary>
public sealed class SpriteOutlineImageGroupWithChildren : SpriteOutline;
