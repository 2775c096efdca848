namespace Orvane.Game.Entities.Crew.Adventure;

/// <summary>A crew member in an adventure, where two teams fight in turns.</summary>
public sealed class CharacterAdventureEntity : CharacterUIEntity, AdventureEntityInterface;
