namespace Orvane.Game.Entities.Crew;

/// <summary>A crew member on the player's own ship.</summary>
public sealed class CharacterMainEntity : CharacterEntity;
