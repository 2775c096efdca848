namespace Orvane.Game.Entities.Crew;

/// <summary>A crew member.</summary>
public class CharacterEntity : GameEntity;
