using System.Runtime.InteropServices;
using Orvane.Game.Battle.Crew;
using Orvane.Game.Entities;
using Orvane.Game.Entities.Rooms;
using Orvane.Game.Entities.Ship;

namespace Orvane.Game.Battle.Ship.Rooms;

/// <summary>
/// Who is in the room, who is on the way to it, and their places from its left. A side is the room's own when its owner is the room's:
/// whoever boards another ship keeps their owner.
/// </summary>
public partial class RoomBattleEntity
{
    /// <summary>The crew in the room, those of its own side and those of the other, in the order in which they came.</summary>
    [Sync] public override List<CharacterBattleEntity> friendlyCharactersInRoom { get; } = new(8);

    [Sync] public List<CharacterBattleEntity> enemyCharactersInRoom = new(8);

    /// <summary>Crew who have chosen the room as their target. Their order gives them their places.</summary>
    [Sync] public readonly List<CharacterBattleEntity> friendlyTargetingCharacters = new(8);

    [Sync] public readonly List<CharacterBattleEntity> enemyTargetingCharacters = new(8);

    /// <summary>Crew who wait for the teleport or the lift.</summary>
    [Sync] public List<CharacterBattleEntity> characterQueue = new(8);

    /// <summary>Whether a way leads from here to a teleport: found out once.</summary>
    [Sync] private bool? isLinkToTeleport;

    public bool HasAvailableCrewSlots => friendlyTargetingCharacters.Count < positionNum;

    public virtual void CharacterEnter(CharacterBattleEntity characterEntity)
    {
        bool isOwn = characterEntity.OwnerId == OwnerId;
        if (!isOwn && characterEntity is { IsInvulnerable: false, Cloaking: false }) TriggerModules(characterEntity);
        List<CharacterBattleEntity> side = isOwn ? friendlyCharactersInRoom : enemyCharactersInRoom;
        if (!Holds(side, characterEntity)) side.Add(characterEntity);
        // Gas harms whoever comes in, of either side.
        if (PoisonCount > 0 && !characterEntity.IsInvulnerable) characterEntity.PoisonCount = 2 * PoisonCount;
    }

    public virtual void CharacterLeave(CharacterBattleEntity characterEntity)
    {
        if (characterEntity.OwnerId == OwnerId)
        {
            friendlyCharactersInRoom.Remove(characterEntity);
            return;
        }
        enemyCharactersInRoom.Remove(characterEntity);
        if (!characterEntity.IsInvulnerable
            && enemyCharactersInRoom.Exists(static member => member is { IsAlive: true, IsInvulnerable: false, Cloaking: false }))
            TriggerModules(characterEntity);
    }

    /// <summary>Adds those of the other side who can be attacked: alive, not protected and not hidden.</summary>
    public void AddTargetableEnemies(List<CharacterBattleEntity> list)
    {
        foreach (CharacterBattleEntity member in enemyCharactersInRoom)
            if (member is { IsAlive: true, IsInvulnerable: false, Cloaking: false }) list.Add(member);
    }

    /// <summary>Adds the crew of the room's own side, whom a cloak doesn't hide.</summary>
    public void AddTargetableFriends(List<CharacterBattleEntity> list)
    {
        foreach (CharacterBattleEntity member in friendlyCharactersInRoom)
            if (member is { IsAlive: true, IsInvulnerable: false }) list.Add(member);
    }

    public int FriendlyCountWithReference(GameEntity gameEntity) =>
        (gameEntity.OwnerId == OwnerId ? friendlyCharactersInRoom : enemyCharactersInRoom).Count;
    public int EnemyCountWithReference(GameEntity gameEntity) =>
        (gameEntity.OwnerId == OwnerId ? enemyCharactersInRoom : friendlyCharactersInRoom).Count;

    public override int FriendlyTargetingCountWithReference(GameEntity gameEntity, int stopValue) =>
        Arrived(gameEntity.OwnerId == OwnerId ? friendlyTargetingCharacters : enemyTargetingCharacters, gameEntity);

    public override int EnemyTargetingCountWithReference(GameEntity gameEntity, int stopValue) =>
        Arrived(gameEntity.OwnerId == OwnerId ? enemyTargetingCharacters : friendlyTargetingCharacters, gameEntity);

    public void CharacterTargeting(CharacterBattleEntity characterEntity)
    {
        List<CharacterBattleEntity> side = TargetingSideOf(characterEntity);
        if (!Holds(side, characterEntity)) side.Add(characterEntity);
    }

    public void CharacterCancelTarget(CharacterBattleEntity characterEntity)
    {
        TargetingSideOf(characterEntity).Remove(characterEntity);
        AdjustCharacterPosition();
    }

    /// <summary>When somebody has gone, the others move up.</summary>
    public void AdjustCharacterPosition()
    {
        int floor = Room.Cells.FloorRow;
        for (int i = 0; i < friendlyTargetingCharacters.Count; i++)
            if (friendlyTargetingCharacters[i] is { } member && member.TargetRoom == this && CellAt(Room.Column + i) is { } cell)
                member.preferredTargetGrid = cell;
        for (int i = 0; i < enemyTargetingCharacters.Count; i++)
        {
            CharacterBattleEntity member = enemyTargetingCharacters[i];
            if (member.TargetRoom != this || CellAt(Room.Column + RoomDesign.Columns - 1 - i) is not { } cell) continue;
            if (member.IsOnAnotherShip) member.preferredTargetGrid = cell;
            else member.targetGrid = cell;
        }

        Grid? CellAt(int column) =>
            shipEntity?.gridMap?.grid is { } cells && column >= 0 && column < cells.GetLength(0) && floor < cells.GetLength(1)
            && cells[column, floor] is { RoomEntity: not null } found ? found : null;
    }

    /// <summary>
    /// -1 when the room is full. Those who have chosen it have their place in that order, whatever their side; a newcomer of the other
    /// side begins on the right, and on a mirrored ship all is the other way round unless the true place is asked for.
    /// </summary>
    public int GetCharacterPositionFromRoom(CharacterBattleEntity characterEntity, bool getTrue)
    {
        bool isOwn = characterEntity.OwnerId == OwnerId;
        List<CharacterBattleEntity> side = isOwn ? friendlyTargetingCharacters : enemyTargetingCharacters;
        if (side.IndexOf(characterEntity) is >= 0 and var own) return own;
        if (side.Count >= positionNum) return -1;
        int place = isOwn ? side.Count : positionNum - 1 - side.Count;
        return shipEntity is { isFlipped: true } && !getTrue ? positionNum - 1 - place : place;
    }

    public bool HasPlaceFor(CharacterBattleEntity member) => GetCharacterPositionFromRoom(member, getTrue: true) != -1;

    /// <summary>Only looks: nobody loses their place by it.</summary>
    public bool HasAttackableCharacter(bool sameSideWithRoom) => (sameSideWithRoom ? friendlyTargetingCharacters : enemyTargetingCharacters)
        .Exists(static member => member is { IsInvulnerable: false, Cloaking: false, Hp: > 0 } && member.CurrentRoom == member.TargetRoom);

    /// <summary>The first who has arrived and can be attacked. Whoever lies dead before them has lost their place.</summary>
    public CharacterBattleEntity? GetAttackableCharacter(bool sameSideWithRoom)
    {
        List<CharacterBattleEntity> side = sameSideWithRoom ? friendlyTargetingCharacters : enemyTargetingCharacters;
        for (int i = 0; i < side.Count; i++)
        {
            CharacterBattleEntity member = side[i];
            if (member.CurrentRoom != member.TargetRoom || member.IsInvulnerable || member.Cloaking) continue;
            if (member.Hp > 0) return member;
            if (!member.IsResurrecting) side.RemoveAt(i--);
        }
        return null;
    }

    public void CharacterAskForQueue(CharacterBattleEntity characterEntity)
    {
        if (!characterQueue.Contains(characterEntity)) characterQueue.Add(characterEntity);
    }

    public void CharacterLeaveQueue(CharacterBattleEntity characterEntity) => characterQueue.Remove(characterEntity);

    /// <summary>False when the member would have to come from another ship and there is no way to the room.</summary>
    public bool CheckLinkFromCharacterEntity(CharacterBattleEntity characterEntity) =>
        characterEntity.OwnerId != OwnerId || !characterEntity.IsOnAnotherShip
        || (isLinkToTeleport ??= ShipBattleEntity is { } ship && ship.IsRoomLinkedToTeleport(this));

    public bool IsCharacterInAdjacentRoom(CharacterBattleEntity characterEntity) =>
        characterEntity.TargetRoom == null || IsCharacterInAdjacentRoom(characterEntity, CollectionsMarshal.AsSpan(characterEntity.Path));

    /// <summary>The room is the next one on the way.</summary>
    public bool IsCharacterInAdjacentRoom(CharacterBattleEntity characterEntity, ReadOnlySpan<Grid> path)
    {
        RoomEntity? current = characterEntity.CurrentRoom, passed = null;
        if (path.IsEmpty || (path.Length == 1 && path[0].RoomEntity == characterEntity.currentGrid?.RoomEntity)) return current == this;
        foreach (Grid cell in path)
        {
            if (cell.RoomEntity == current || (passed != null && cell.RoomEntity == passed)) continue;
            if (cell.RoomEntity == this) return passed == null;
            if (passed != null) return false;
            passed = cell.RoomEntity;
        }
        return current == this;
    }

    private List<CharacterBattleEntity> TargetingSideOf(CharacterBattleEntity member) =>
        member.OwnerId == OwnerId ? friendlyTargetingCharacters : enemyTargetingCharacters;

    private int Arrived(List<CharacterBattleEntity> side, GameEntity except)
    {
        int count = 0;
        for (int i = 0; i < side.Count; i++)
            if (side[i].Id != except.Id && side[i].CurrentRoom == this) count++;
        return count;
    }

    private static bool Holds(List<CharacterBattleEntity> list, CharacterBattleEntity member)
    {
        foreach (CharacterBattleEntity other in list)
            if (other.Id == member.Id) return true;
        return false;
    }
}
