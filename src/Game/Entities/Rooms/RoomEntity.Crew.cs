namespace Orvane.Game.Entities.Rooms;

/// <summary>The places of the crew in the room, from 0 on the left, and its two members who may become one.</summary>
public partial class RoomEntity
{
    public List<CharacterEntity> OwnedFriendlyCharactersInRoom => Pending.Noted<List<CharacterEntity>>([]);

    /// <summary>In minerals; 0 unless there are two.</summary>
    public int PrestigeCost => Pending.Noted(0);

    public bool CharactersRarityValidForPrestige => Pending.Noted(false);
    public bool CharactersRarityNotMaxRank => Pending.Noted(false);
    public bool CharactersRarityNotSpecial => Pending.Noted(false);
    public bool CharactersLevelsValidForPrestige => Pending.Noted(false);

    /// <summary>Both are the player's own and have time.</summary>
    public bool CanPrestigeCharacters => Pending.Noted(false);

    /// <summary>Somebody in it has no time, as while two become one.</summary>
    public bool HasPrestigingCrew() => Pending.Noted(false);

    /// <summary>The cell of a place, on the floor of the room.</summary>
    public Grid? GetGridByPositionNum(int thisPositionNum) => Pending.Noted<Grid?>(null);

    public List<int> GetAvailableGridPositionNums() => Pending.Noted<List<int>>([]);
    public int GetOrderedGridPositionOfCrew(int characterId) => Pending.Noted(0);

    /// <summary>Somebody else has the member's place, or there is no such place.</summary>
    public bool CheckGridPositionOccupied(CharacterEntity occupyingCharacter) => Pending.Noted(false);

    /// <summary>Somebody whom the room made has died.</summary>
    public virtual void CharacterDeath(CharacterEntity deadCharacterEntity) { }

    /// <summary>Gives everybody the place of their name.</summary>
    public void ReorderCrewPositions() => Pending.Note();

    public void ResetCrewPositions() => Pending.Note();
}
