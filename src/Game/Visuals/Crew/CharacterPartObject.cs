namespace Orvane.Game.Visuals.Crew;

/// <summary>The head, the body or the legs of a crew member on the screen.</summary>
public sealed class CharacterPartObject : Component;
