namespace Orvane.Model.Records.Crew;

/// <summary>A crew member that the player can let go.</summary>
public interface CharacterManagementInterface
{
    bool IsFavourite { get; }
    bool CanBeDestroyed { get; }
}
