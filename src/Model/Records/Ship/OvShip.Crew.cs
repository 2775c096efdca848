using Orvane.Model.Records.Crew;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Records.Ship;

/// <summary>Questions about the ship's crew. Members without a room wait in the inventory.</summary>
public partial class OvShip
{
    public List<OvCharacter> CharactersInInventory => [.. Characters.Where(member => member.RoomId == 0)];

    public int TotalOwnedCrewOnShip
    {
        get
        {
            int count = 0;
            foreach (OvCharacter member in Characters)
                if (IsOwnedAboard(member)) count++;
            return count;
        }
    }

    /// <summary>How many crew members the ship has, wherever they are now.</summary>
    public int TotalCrew => Characters.Count(member => member.OwnerShipId == ShipId);

    /// <summary>The player's captain; without one, whoever comes first.</summary>
    public OvCharacter? PlayerOvCharacter =>
        Array.Find(Characters, member => member.IsOwnedByPlayer && member.IsCaptain) ?? Characters.FirstOrDefault();

    public OvCharacter? GetCharacterbyCharacterId(int characterId) => Array.Find(Characters, member => member.CharacterId == characterId);

    public int CountCharactersByCharacterDesign(int characterDesignId) =>
        Characters.Count(member => member.CharacterDesignId == characterDesignId);

    /// <summary>Counts from that level on.</summary>
    public int CountCharactersByLevel(int level) => Characters.Count(member => member.Level >= level);

    public int CountCharactersByLevelOnShip(int level) => Characters.Count(member => member.Level >= level && member.RoomId != 0);

    /// <summary>Counts from that rarity on.</summary>
    public int CountCharactersByRarity(int rarity) =>
        Characters.Count(member => member.CharacterDesign is { } design && (int)design.Rarity >= rarity);

    public int CountCharactersByRarityOnShip(int rarity) =>
        Characters.Count(member => member.RoomId != 0 && member.CharacterDesign is { } design && (int)design.Rarity >= rarity);

    /// <summary>A starbase's own people live there anyway: only those who are lent to it take a place.</summary>
    private bool IsOwnedAboard(OvCharacter member) => member.RoomId != 0 && (ShipDesign?.ShipType == ShipType.Alliance
        ? member.IsBorrowedCrew && !member.DeploymentExpired : member.IsOwnCrewNotDonated);
}
