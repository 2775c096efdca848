namespace Orvane.Game.Visuals.Crew;

/// <summary>A card that shows a crew design, and its values while it is pressed.</summary>
public sealed class CharacterViewController : Component;
