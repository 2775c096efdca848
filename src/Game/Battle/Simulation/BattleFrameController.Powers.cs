using Orvane.Game.Battle.Crew;
using Orvane.Game.Battle.Ship.Rooms;
using Orvane.Model.Rules;
using Orvane.Model.Rules.Crew;
using static Orvane.Model.Shared.Enums.SpecialAbilityType;

namespace Orvane.Game.Battle.Simulation;

/// <summary>
/// The crew's special powers. Strength is in hit points, or in frames for what lasts. Some ask for the member's own strength even
/// when something else gives them another one.
/// </summary>
public sealed partial class BattleFrameController
{
    private const int DeadlyDamage = 9_999_999, MostTraps = 10;

    /// <summary>Crew who answer what others' answers did to them.</summary>
    internal int nestedAnswers;

    /// <summary>The power has a use where the crew member is. Only for the player to see: whoever casts one finds out then.</summary>
    public bool CanCharacterCastSuperPower(CharacterBattleEntity character) =>
        CanCharacterCastSuperPower(character, character.Character?.CharacterDesign?.SpecialAbilityType ?? SpecialAbilityType.None);

    public bool CanCharacterCastSuperPower(CharacterBattleEntity character, SpecialAbilityType type)
    {
        if (character is not { Character: { Level: >= CrewLevels.FirstAbility } record, CurrentRoom: { } room }) return false;
        double strength = record.currentStats.ABL;
        bool isOwn = room.OwnerId == character.OwnerId;
        return type switch
        {
            HealSelfHp => character.Hp < character.MaxHp,
            HealSameRoomCharacters => Allies(character, room).Exists(IsHurt),
            AddReload => CanHurry(room, isOwn),
            DeductReload => CanJam(room, isOwn, strength),
            HealRoomHp => room.Hp < room.MaxHp && isOwn && !room.IsDisabled,
            DamageToRoom => room.Hp > 0 && room.CanFunction && !isOwn,
            DamageToSameRoomCharacters => HasHostile(character, room),
            DamageToCurrentEnemy or Freeze => room.HasAttackableCharacter(!isOwn) || HasHostile(character, room),
            SetFire => CanBurn(room, isOwn, strength),
            Teleport => IsBoundForEnemy(character),
            Invulnerability => strength > character.PhaseShiftCount,
            ProtectRoom => isOwn && CanProtect(room, strength),
            Bloodlust => strength > character.BloodlustCount,
            PoisonRoom => CanPoison(room, isOwn, strength),
            RemoveDebuffsFromSameRoomCharacters or SelfDestruct => true,
            XmasExplosion => HasHostile(character, room),
            FireWalk => !isOwn,
            _ => false,
        };
    }

    /// <summary>Uses the power. False when it had no use.</summary>
    public bool CharacterCastSuperPower(CharacterBattleEntity character) =>
        character.Character is { Level: >= CrewLevels.FirstAbility, CharacterDesign: { } design }
        && CharacterCastSuperPower(character, design.SpecialAbilityType, 0);

    /// <summary>Casts any power. A strength of 0 stands for the member's own.</summary>
    public bool CharacterCastSuperPower(CharacterBattleEntity character, SpecialAbilityType type, double abilityStat)
    {
        if (character is not { Character: { } record, CurrentRoom: { } room }) return false;
        double own = record.currentStats.ABL;
        double strength = abilityStat > 0 ? abilityStat : own;
        double points = BattleMath.RoundAway(strength * 100, 1e10);
        int frames = BattleMath.Saturate(strength);
        int wholePoints = BattleMath.Saturate(BattleMath.Round(points));
        bool isOwn = room.OwnerId == character.OwnerId;
        switch (type)
        {
            case HealSelfHp:
                if (character.Hp >= character.MaxHp) return false;
                character.ReceiveHealing(points, character);
                return true;
            case HealSameRoomCharacters: return HealAll(character, room, points);
            case AddReload when CanHurry(room, isOwn) && room.CooldownRemaining <= 0:
            case DeductReload when CanJam(room, isOwn, own):
            case SetFire when CanBurn(room, isOwn, own):
                room.CharacterUsedSuperPower(character, type, strength);
                return true;
            case HealRoomHp: return isOwn && Mend(room, wholePoints);
            case DamageToRoom: return !isOwn && Wreck(room, wholePoints);
            case DamageToSameRoomCharacters: return HurtAll(character, room, points);
            case DamageToCurrentEnemy:
                if ((room.GetAttackableCharacter(!isOwn) ?? FirstHostile(character, room)) is not { } victim) return false;
                victim.TakeDamage(character, points);
                return true;
            case Freeze: return FreezeAll(character, room, frames);
            case Teleport: return TeleportToTarget(character);
            case FireWalk when !isOwn:
                character.SetFireToRoom(frames);
                return true;
            case Invulnerability:
                if (strength <= character.PhaseShiftCount) return true;
                character.PhaseShiftCount = Math.Max(character.PhaseShiftCount, frames);
                character.ClearAllDebuffs();
                return true;
            case ProtectRoom:
                if (!isOwn || !CanProtect(room, strength)) return false;
                room.InvulnerableCount = Math.Max(room.InvulnerableCount, frames);
                return true;
            case Bloodlust:
                if (strength > character.BloodlustCount) character.BloodlustCount = Math.Max(character.BloodlustCount, frames);
                return true;
            case PoisonRoom:
                if (CanPoison(room, isOwn, own)) room.CharacterUsedSuperPower(character, type, strength);
                return true;
            case RemoveDebuffsFromSameRoomCharacters:
                CleanseAll(character, room, frames);
                return true;
            case SelfDestruct:
                character.TakeDamage(character, DeadlyDamage);
                HurtAll(character, room, points);
                return true;
            case XmasExplosion when HasHostile(character, room):
                room.CharacterUsedSuperPower(character, type, points);
                return true;
            default: return false;
        }
    }

    private static bool CanHurry(RoomBattleEntity room, bool isOwn) =>
        isOwn && room is { AssignedPower: >= 1, RoomDesign.ReloadTime: >= 1, IsFullProgress: false, IsDisabled: false };

    private static bool CanJam(RoomBattleEntity room, bool isOwn, double strength) =>
        !isOwn && !room.IsDisabled && !room.IsInvulnerable && strength > room.PauseCount && room.MaxHp > 0;

    private static bool CanProtect(RoomBattleEntity room, double strength) => !room.IsDisabled && strength > room.InvulnerableCount;

    private static bool CanBurn(RoomBattleEntity room, bool isOwn, double strength) =>
        !isOwn && room.CanFunction && room.Hp > 0 && strength > room.BurningCount;

    private static bool CanPoison(RoomBattleEntity room, bool isOwn, double strength) =>
        !isOwn && room.CanFunction && strength > room.PoisonCount;

    private static bool Mend(RoomBattleEntity room, int points)
    {
        if ((room.Hp >= room.MaxHp && room.BurningCount <= 0 && room.PauseCount <= 0) || room.IsDisabled) return false;
        room.RepairRoom(points);
        room.BurningCount = 0;
        room.EndPulse();
        return true;
    }

    private static bool Wreck(RoomBattleEntity room, int points)
    {
        if (room.Hp <= 0 || !room.CanFunction) return false;
        room.DamageAllBarrierModules(points);
        room.DestroyRoomModules(MostTraps, ModuleType.Trap);
        room.DestroyRoomModules(MostTraps, ModuleType.Bouncer);
        room.TakeDamage(points, 0, ignoreModules: true);
        return true;
    }

    /// <summary>Whoever works at home has nowhere to go.</summary>
    private static bool IsBoundForEnemy(CharacterBattleEntity character) =>
        character is { IsOnAnotherShip: false, TargetRoom: { } target } && target.OwnerId != character.OwnerId;

    private bool TeleportToTarget(CharacterBattleEntity character)
    {
        if (!IsBoundForEnemy(character) || character.currentShip is not { } ship) return false;
        if (!TeleportToShip(ship, character, null)) return true;
        ship.CharacterReleaseLift(character);
        ship.CharacterReleaseTeleportRoom(character);
        return true;
    }

    private bool HealAll(CharacterBattleEntity healer, RoomBattleEntity room, double points)
    {
        bool hasHealed = false;
        using ListStack<CharacterBattleEntity>.Loan allies = CrewLists.Lend(Allies(healer, room));
        foreach (CharacterBattleEntity ally in allies)
        {
            if (!IsHurt(ally)) continue;
            ally.ReceiveHealing(points, healer);
            hasHealed = true;
        }
        return hasHealed;
    }

    private bool HurtAll(CharacterBattleEntity attacker, RoomBattleEntity room, double points)
    {
        using ListStack<CharacterBattleEntity>.Loan enemies = Hostile(attacker, room);
        foreach (CharacterBattleEntity enemy in enemies) enemy.TakeDamage(attacker, points);
        if (enemies.Count > 0) View.Play("Skill_Explosion", room);
        return enemies.Count > 0;
    }

    private bool FreezeAll(CharacterBattleEntity attacker, RoomBattleEntity room, int frames)
    {
        using ListStack<CharacterBattleEntity>.Loan enemies = Hostile(attacker, room);
        foreach (CharacterBattleEntity enemy in enemies) enemy.TakeFreezeEffect(frames, attacker, ignoreCollection: false);
        return enemies.Count > 0;
    }

    private void CleanseAll(CharacterBattleEntity healer, RoomBattleEntity room, int frames)
    {
        using ListStack<CharacterBattleEntity>.Loan allies = CrewLists.Lend(Allies(healer, room));
        foreach (CharacterBattleEntity ally in allies)
        {
            if (!ally.IsAlive) continue;
            ally.PauseCount = Math.Max(0, ally.PauseCount - frames);
            ally.StunCount = Math.Max(0, ally.StunCount - frames);
            ally.PoisonCount = Math.Max(0, ally.PoisonCount - frames);
        }
    }

    private static bool IsHurt(CharacterBattleEntity member) => member.IsAlive && member.Hp < member.MaxHp;

    private static List<CharacterBattleEntity> Allies(CharacterBattleEntity member, RoomBattleEntity room) =>
        member.IsOnAnotherShip ? room.enemyCharactersInRoom : room.friendlyCharactersInRoom;

    /// <summary>The enemies in the room who can be reached.</summary>
    private ListStack<CharacterBattleEntity>.Loan Hostile(CharacterBattleEntity member, RoomBattleEntity room)
    {
        ListStack<CharacterBattleEntity>.Loan crew = CrewLists.Lend();
        if (member.IsOnAnotherShip) room.AddTargetableFriends(crew.List);
        else room.AddTargetableEnemies(crew.List);
        return crew;
    }

    private bool HasHostile(CharacterBattleEntity member, RoomBattleEntity room) => FirstHostile(member, room) != null;

    private CharacterBattleEntity? FirstHostile(CharacterBattleEntity member, RoomBattleEntity room)
    {
        using ListStack<CharacterBattleEntity>.Loan enemies = Hostile(member, room);
        return enemies.Count > 0 ? enemies[0] : null;
    }
}
