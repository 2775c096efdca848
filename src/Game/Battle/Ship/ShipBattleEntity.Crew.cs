using Orvane.Game.Battle.Crew;
using Orvane.Game.Battle.Ship.Rooms;
using Orvane.Game.Battle.Simulation;
using Orvane.Game.Entities.Crew;
using Orvane.Game.Entities.Ship;

namespace Orvane.Game.Battle.Ship;

/// <summary>The crew aboard, and the rooms that they are in.</summary>
public sealed partial class ShipBattleEntity
{
    private const int AttackersAndroids = 2_000_000_000, DefendersAndroids = 2_100_000_000;

    [Sync] private int androidCount;

    /// <summary>Puts everybody into their room, whole and rested.</summary>
    private void PrepareCharacters()
    {
        foreach (CharacterBattleEntity member in characterEntities)
        {
            if (member.Character is not { RoomId: not 0 } || member.CurrentRoom is not { } room) continue;
            int place = room.GetCharacterPositionFromRoom(member, getTrue: false);
            room.CharacterEnter(member);
            room.CharacterTargeting(member);
            member.InBattle = true;
            member.PlaceInRoom(room, place);
            member.TargetRoom = room;
            member.OriginRoom = room;
            member.Status = CharacterStatus.Stand;
            member.Hp = member.MaxHp;
            member.Stamina = member.MaxStamina;
        }
    }

    /// <summary>
    /// Gives members of complete collections what these grant. All who
    /// fight count, on both ships, so it follows their preparation.
    /// </summary>
    public void CheckCollections() => BattleCollections.Apply(this);

    /// <summary>Somebody comes aboard. Their own ship stays what it was.</summary>
    public void AddCharacterToThisShip(CharacterBattleEntity character) => character.currentShip = this;

    /// <summary>Gives an android an id that nobody has.</summary>
    public void RegisterAndroidCharacter(OvCharacter record) =>
        record.CharacterId = (IsAttacker ? AttackersAndroids : DefendersAndroids) + androidCount++;

    /// <summary>The member does its work where it stands: it fights, wrecks, puts out a fire, repairs or rests.</summary>
    public void CharacterDoAction(CharacterBattleEntity character)
    {
        if (character.CurrentRoom is not { } room || character.OvBattleCharacter is not { } record) return;
        if (room.GetAttackableCharacter(character.IsOnAnotherShip) is { } enemy)
        {
            battle.View.Acted(character, character.FightsAtArmsLength ? CrewDeed.Strike : CrewDeed.Shoot, enemy);
            // The blow may be softened, or do more than there was left to lose.
            double lost = LossOf(enemy);
            double dealt = enemy.TakeDamage(character, record.Attack);
            record.CharacterReport?.dealtHp += LossOf(enemy) - lost;
            character.React(CollectionTriggerType.AttackCrew, dealt, enemy);
        }
        else if (character.IsOnAnotherShip)
        {
            if (room.Hp <= 0 || room.IsInvulnerable)
            {
                Rest(character, room);
                return;
            }
            double before = room.Hp;
            room.TakeDamage(record.Attack, 0, ignoreModules: false);
            record.CharacterReport?.dealtHp += before - room.Hp;
            character.React(CollectionTriggerType.AttackRoom, record.Attack, room: room);
            battle.View.Acted(character, CrewDeed.Dismantle, room);
        }
        else if (room.BurningCount >= 1)
        {
            // It may go below zero until the next frame.
            room.BurningCount -= record.Repair / 2;
            character.React(CollectionTriggerType.Repair, room: room);
            battle.View.Acted(character, CrewDeed.Extinguish, room);
        }
        else if (room.Hp < room.MaxHp && !room.IsDisabled)
        {
            double broken = room.Hp;
            room.RepairRoom(record.Repair);
            record.CharacterReport?.repairedHp += room.Hp - broken;
            character.React(CollectionTriggerType.Repair, room: room);
            battle.View.Acted(character, CrewDeed.Repair, room);
        }
        else Rest(character, room);
    }

    public override void CharacterDie(CharacterEntity characterEntity)
    {
        if (characterEntity is not CharacterBattleEntity member) return;
        CharacterReleaseLift(member);
        CharacterReleaseTeleportRoom(member);
        member.CurrentRoom?.CharacterLeave(member);
        member.TargetRoom?.CharacterCancelTarget(member);
    }

    /// <summary>Finds out the room under the member, and tells the rooms that it left and entered.</summary>
    public void SetCharacterCurrentRoom(CharacterBattleEntity character, RoomBattleEntity? room)
    {
        room ??= character.currentGrid?.RoomEntity as RoomBattleEntity;
        if (room == null && character.TargetRoom is { } target)
        {
            character.currentGrid = GetGridForRoomEntry(target, character);
            room = target;
        }
        ChangeRoom(character, character.CurrentRoom, room);
    }

    public void ChangeRoom(CharacterBattleEntity character, RoomBattleEntity? previousRoom, RoomBattleEntity? newRoom)
    {
        if (newRoom == null || previousRoom?.Id == newRoom.Id) return;
        previousRoom?.CharacterLeave(character);
        newRoom.CharacterEnter(character);
        if (previousRoom?.RoomDesign?.RoomType == RoomType.Lift && newRoom.RoomDesign?.RoomType != RoomType.Lift)
        {
            foreach (LiftBattleEntity lift in battleLifts)
                if (lift.TracksContainsRoom(previousRoom)) lift.CharacterLeaveLift(character);
        }
        character.CurrentRoom = newRoom;
        if (previousRoom?.shipEntity == newRoom.shipEntity) battle.View.WentThrough(character);
        character.React(CollectionTriggerType.ChangeRoom);
    }

    /// <summary>
    /// Gives up the place in the old room for one in the new. Whoever can't
    /// move changes nothing. The target itself is the caller's to set.
    /// </summary>
    public void CharacterChangeTargetRoom(RoomBattleEntity? newTargetRoom, CharacterBattleEntity character)
    {
        if (character.IsPaused) return;
        character.TargetRoom?.CharacterCancelTarget(character);
        newTargetRoom?.CharacterTargeting(character);
    }

    /// <summary>
    /// The cell of the member's place in a room; null when the room is full. Asked of the ship
    /// that the member is aboard, it also finds out whether the way leads to the other one.
    /// </summary>
    public Grid? GetGridForRoomEntry(RoomBattleEntity room, CharacterBattleEntity character)
    {
        // Crew who were called home from a boarded ship, and couldn't go, obey there again.
        if (character.currentShip == this) character.isTargetingAnotherShip = room.shipEntity != character.shipEntity;
        int place = room.GetCharacterPositionFromRoom(character, getTrue: true);
        return place == -1 ? null : room.GetGridByPositionNum(place);
    }

    private static double LossOf(CharacterBattleEntity member) => member.OvBattleCharacter?.CharacterReport?.damageHp ?? 0;

    private static void Rest(CharacterBattleEntity character, RoomBattleEntity room)
    {
        if (room == character.TargetRoom) character.IsDoneThere = true;
        character.RegenerateStamina();
        character.React(CollectionTriggerType.Idle, room: room);
    }
}
