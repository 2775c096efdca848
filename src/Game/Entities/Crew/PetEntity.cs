namespace Orvane.Game.Entities.Crew;

/// <summary>An animal that follows a crew member.</summary>
public class PetEntity : GameEntity;
