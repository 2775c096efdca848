using System.Collections;
using Orvane.Game.Entities.Crew;
using Orvane.Game.Entities.Ship;
using Orvane.Model.Rules.Crew;

namespace Orvane.Game.Entities.Rooms;

/// <summary>The places of the crew in the room, from 0 on the left, and its two members who may become one.</summary>
public partial class RoomEntity
{
    [NoSync] private readonly List<int> freePlaces = [];

    /// <summary>The price of merging the two in the room, in minerals; 0 unless there are two.</summary>
    public int PrestigeCost => Pair is { } pair ? CrewGrowth.MergePrice(pair.Rarity) : 0;

    public bool CharactersRarityValidForPrestige => Pair is { AreOfOneRarity: true };
    public bool CharactersRarityNotMaxRank => Pair is { AreNotLegendary: true };
    public bool CharactersRarityNotSpecial => Pair is { AreNotSpecial: true };
    public bool CharactersLevelsValidForPrestige => Pair is { AreVeterans: true };
    public bool CanPrestigeCharacters => Pair is { AreFree: true };

    internal CrewPair? Pair =>
        friendlyCharactersInRoom is [{ Character: { } first }, { Character: { } second }] ? new(first, second) : null;

    public void AddCrew(CharacterEntity member)
    {
        IList crew = (IList)friendlyCharactersInRoom;
        if (!crew.Contains(member)) crew.Add(member);
    }

    public void RemoveCrew(CharacterEntity member) => ((IList)friendlyCharactersInRoom).Remove(member);

    /// <summary>How many came before the member; one who isn't here would be the last.</summary>
    public int RankOf(CharacterEntity member) =>
        ((IList)friendlyCharactersInRoom).IndexOf(member) is >= 0 and var rank ? rank : friendlyCharactersInRoom.Count;

    /// <summary>The cell of a place, on the floor of the room; none while the room is stored.</summary>
    public Grid? GetGridByPositionNum(int thisPositionNum)
    {
        if (Room is not { Row: >= 0 } room || shipEntity is not { OvShip: { } ship, gridMap: { } map }) return null;
        (int column, int row) = ship.Geometry.FloorCell(room.Cells, thisPositionNum);
        return map.grid[column, row];
    }

    /// <summary>The free places of the room, from the left. The list is used again by the next question.</summary>
    public List<int> GetAvailableGridPositionNums()
    {
        freePlaces.Clear();
        for (int place = 0; place < RoomDesign?.Columns; place++)
            if (!IsTaken(place, null) && !IsBlocked(place)) freePlaces.Add(place);
        return freePlaces;
    }

    /// <summary>Something stands there that would hide the crew.</summary>
    internal virtual bool IsBlocked(int place) => false;

    /// <summary>Their place by name. In an embassy with more guests than seats the last ones share one.</summary>
    public int GetOrderedGridPositionOfCrew(int characterId)
    {
        int place = 0, last = (RoomDesign?.Columns ?? 1) - 1;
        IEnumerable<OvCharacter> byName = OvCharacter.ByName(friendlyCharactersInRoom.Select(member => member.Character)
            .OfType<OvCharacter>());
        foreach (OvCharacter member in byName)
        {
            if (member.CharacterId == characterId) return Math.Min(place, last);
            place++;
        }
        return 0;
    }

    /// <summary>Somebody else has the member's place, or there is no such place.</summary>
    public bool CheckGridPositionOccupied(CharacterEntity occupyingCharacter)
    {
        int place = occupyingCharacter.currentGridPosition;
        return place < 0 || place >= RoomDesign?.Columns || IsTaken(place, occupyingCharacter);
    }

    /// <summary>Somebody whom the room made has died.</summary>
    public virtual void CharacterDeath(CharacterEntity deadCharacterEntity) { }

    /// <summary>Gives everybody the place of their name.</summary>
    public void ReorderCrewPositions()
    {
        foreach (CharacterEntity member in friendlyCharactersInRoom) member.SetToAvailableGridPosition(true);
    }

    public void ResetCrewPositions()
    {
        if (shipEntity == null) return;
        foreach (CharacterEntity member in friendlyCharactersInRoom)
            member.ResetPosition(shipEntity, doNotRandomize: true);
    }

    /// <summary>Somebody has come or gone.</summary>
    internal void RearrangeCrew()
    {
        ReorderCrewPositions();
        ResetCrewPositions();
    }

    private bool IsTaken(int place, CharacterEntity? except)
    {
        IReadOnlyList<CharacterEntity> crew = friendlyCharactersInRoom;
        for (int i = 0; i < crew.Count; i++)
            if (crew[i].currentGridPosition == place && crew[i].Id != except?.Id) return true;
        return false;
    }
}
