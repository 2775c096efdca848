/*
 * Works out what one special power does in one room. HasUse forecasts by type whether it would
 * help, and Cast does the work and returns whether it counts as used; both lean on the same Can
 * tests, but Cast adds conditions for some types and accepts others that change nothing. Powers
 * that touch several members go through a list lent by the battle's CrewLists, which the using
 * declarations give back. Which of the room's crew lists is friend or foe depends on whether the
 * member has boarded.
 */
using Orvane.Game.Battle.Ship;
using Orvane.Game.Battle.Ship.Rooms;
using Orvane.Game.Battle.Simulation;
using Orvane.Game.Entities.Ship;
using Orvane.Model.Rules;
using static Orvane.Model.Shared.Enums.SpecialAbilityType;

namespace Orvane.Game.Battle.Crew;

/// <summary>
/// One use of a special power, where the member stands. Strength is in hit points, or in frames for what lasts. Some ask for the member's
/// own strength even when something else gives them another one.
/// </summary>
/// <param name="stat">0 for the member's own strength.</param>
internal readonly struct SpecialPower(CharacterBattleEntity member, RoomBattleEntity room, SpecialAbilityType type, double stat = 0)
{
    private const int DeadlyDamage = 9_999_999, MostTraps = 10;

    /// <summary>
    /// Read once when the struct is made, so the member must have its character by then.
    /// </summary>
    private readonly double own = member.Character!.currentStats.ABL;
    private readonly bool isOwn = room.OwnerId == member.OwnerId;

    private BattleFrameController Battle => member.Battle;
    /// <summary>
    /// A positive stat replaces the member's own strength in the effect. CanJam, CanBurn and
    /// CanPoison still compare with own.
    /// </summary>
    private double Strength => stat > 0 ? stat : own;
    /// <summary>
    /// Hit points count in hundredths, so a strength of 12.5 becomes 1250. Frames takes the
    /// strength without that factor.
    /// </summary>
    private double Points => BattleMath.RoundAway(Strength * 100, 1e10);
    private int WholePoints => BattleMath.Saturate(BattleMath.Round(Points));
    private int Frames => BattleMath.Saturate(Strength);

    /// <summary>It would do something here. Only for the player to see: whoever casts it finds out then.</summary>
    public bool HasUse => type switch
    {
        HealSelfHp => member.Hp < member.MaxHp,
        HealSameRoomCharacters => Allies.Exists(IsHurt),
        AddReload => CanHurry,
        DeductReload => CanJam,
        HealRoomHp => room.Hp < room.MaxHp && isOwn && !room.IsDisabled,
        DamageToRoom => CanWreck,
        DamageToSameRoomCharacters or XmasExplosion => FirstHostile != null,
        DamageToCurrentEnemy or Freeze => room.HasAttackableCharacter(!isOwn) || FirstHostile != null,
        SetFire => CanBurn,
        Teleport => IsBoundForEnemy,
        Invulnerability => own > member.PhaseShiftCount,
        ProtectRoom => CanProtect,
        Bloodlust => own > member.BloodlustCount,
        PoisonRoom => CanPoison,
        RemoveDebuffsFromSameRoomCharacters or SelfDestruct => true,
        FireWalk => !isOwn,
        _ => false,
    };

    /// <summary>False when it had no use.</summary>
    public bool Cast()
    {
        // A type whose guard fails ends in the default branch and returns false.
        switch (type)
        {
            case HealSelfHp:
                if (member.Hp >= member.MaxHp) return false;
                member.ReceiveHealing(Points, member);
                return true;
            case HealSameRoomCharacters: return HealAll();
            // Stricter than HasUse: hurrying also needs a cooldown that has run out. The three
            // types share one body, and the room tells them apart by type.
            case AddReload when CanHurry && room.CooldownRemaining <= 0:
            case DeductReload when CanJam:
            case SetFire when CanBurn:
                room.CharacterUsedSuperPower(member, type, Strength);
                return true;
            case HealRoomHp: return Mend();
            case DamageToRoom when CanWreck:
                // Barriers are damaged and traps and bouncers destroyed first; then the room takes
                // the full damage, with its modules ignored.
                room.DamageAllBarrierModules(WholePoints);
                room.DestroyRoomModules(MostTraps, ModuleType.Trap);
                room.DestroyRoomModules(MostTraps, ModuleType.Bouncer);
                room.TakeDamage(WholePoints, 0, ignoreModules: true);
                return true;
            case DamageToSameRoomCharacters: return HurtAll();
            case DamageToCurrentEnemy:
                // Prefers the one whom the room offers as attackable, then the first in the
                // hostile list.
                if ((room.GetAttackableCharacter(!isOwn) ?? FirstHostile) is not { } victim) return false;
                victim.TakeDamage(member, Points);
                return true;
            case Freeze: return FreezeAll();
            case Teleport when IsBoundForEnemy:
                Board(member.currentShip!);
                return true;
            case FireWalk when !isOwn:
                member.SetFireToRoom(Frames);
                return true;
            case Invulnerability:
                // Counts as cast even when a longer phase shift is running: with 60 frames left, a
                // strength of 40 changes nothing, and debuffs stay too.
                if (Strength <= member.PhaseShiftCount) return true;
                member.PhaseShiftCount = Math.Max(member.PhaseShiftCount, Frames);
                member.ClearAllDebuffs();
                return true;
            case ProtectRoom when CanProtect:
                room.InvulnerableCount = Math.Max(room.InvulnerableCount, Frames);
                return true;
            case Bloodlust:
                // A weaker bloodlust leaves the longer one alone, yet the power still counts as
                // used.
                if (Strength > member.BloodlustCount) member.BloodlustCount = Math.Max(member.BloodlustCount, Frames);
                return true;
            case PoisonRoom:
                // Returns true also where the room can't be poisoned, unlike the jam and the fire
                // above.
                if (CanPoison) room.CharacterUsedSuperPower(member, type, Strength);
                return true;
            case RemoveDebuffsFromSameRoomCharacters:
                CleanseAll();
                return true;
            case SelfDestruct:
                // The member is hit first, then the enemies in reach. The result of HurtAll is
                // dropped, so an empty room doesn't make the cast fail.
                member.TakeDamage(member, DeadlyDamage);
                HurtAll();
                return true;
            case XmasExplosion when FirstHostile != null:
                // Passes hundredths, where the other powers handed to the room pass plain
                // strength.
                room.CharacterUsedSuperPower(member, type, Points);
                return true;
            default: return false;
        }
    }

    private bool CanHurry =>
        isOwn && room is { AssignedPower: >= 1, RoomDesign.ReloadTime: >= 1, IsFullProgress: false, IsDisabled: false };

    /// <summary>
    /// A jam must outlast the present one: an own strength of 80 against a pause of 100 is refused.
    /// CanBurn and CanPoison compare in the same way.
    /// </summary>
    private bool CanJam => !isOwn && !room.IsDisabled && !room.IsInvulnerable && own > room.PauseCount && room.MaxHp > 0;
    private bool CanProtect => isOwn && !room.IsDisabled && Strength > room.InvulnerableCount;
    private bool CanBurn => !isOwn && room.CanFunction && room.Hp > 0 && own > room.BurningCount;
    private bool CanPoison => !isOwn && room.CanFunction && own > room.PoisonCount;
    private bool CanWreck => !isOwn && room.CanFunction && room.Hp > 0;

    /// <summary>Whoever works at home has nowhere to go.</summary>
    private bool IsBoundForEnemy =>
        member is { IsOnAnotherShip: false, currentShip: not null, TargetRoom: { } target } && target.OwnerId != member.OwnerId;

    /// <summary>
    /// A room's lists are named from its ship's side, so a member who has boarded finds its
    /// comrades among the room's enemies.
    /// </summary>
    private List<CharacterBattleEntity> Allies => member.IsOnAnotherShip ? room.enemyCharactersInRoom : room.friendlyCharactersInRoom;

    private CharacterBattleEntity? FirstHostile
    {
        get
        {
            using ListStack<CharacterBattleEntity>.Loan enemies = LendHostile();
            return enemies.Count > 0 ? enemies[0] : null;
        }
    }

    private bool Mend()
    {
        // A room with full hit points is still mended if it burns or is paused. HasUse looks at
        // hit points alone.
        if (!isOwn || room.IsDisabled || (room.Hp >= room.MaxHp && room.BurningCount <= 0 && room.PauseCount <= 0)) return false;
        room.RepairRoom(WholePoints);
        room.BurningCount = 0;
        room.EndPulse();
        return true;
    }

    private void Board(ShipBattleEntity ship)
    {
        // The ship is passed in before the teleport, so the lift and the teleport room are
        // released on the ship that was left, and only if the move succeeded.
        if (!Battle.TeleportToShip(ship, member, null)) return;
        ship.CharacterReleaseLift(member);
        ship.CharacterReleaseTeleportRoom(member);
    }

    private bool HealAll()
    {
        bool hasHealed = false;
        using ListStack<CharacterBattleEntity>.Loan allies = Battle.CrewLists.Lend(Allies);
        foreach (CharacterBattleEntity ally in allies)
        {
            // Skips the dead and the unhurt; one healed ally is enough for the power to count as
            // used.
            if (!IsHurt(ally)) continue;
            ally.ReceiveHealing(Points, member);
            hasHealed = true;
        }
        return hasHealed;
    }

    private bool HurtAll()
    {
        using ListStack<CharacterBattleEntity>.Loan enemies = LendHostile();
        foreach (CharacterBattleEntity enemy in enemies) enemy.TakeDamage(member, Points);
        // One explosion is shown for the room, however many were hit, and none if nobody was
        // there.
        if (enemies.Count > 0) Battle.View.Play("Skill_Explosion", room);
        return enemies.Count > 0;
    }

    private bool FreezeAll()
    {
        using ListStack<CharacterBattleEntity>.Loan enemies = LendHostile();
        foreach (CharacterBattleEntity enemy in enemies) enemy.TakeFreezeEffect(Frames, member, ignoreCollection: false);
        return enemies.Count > 0;
    }

    private void CleanseAll()
    {
        using ListStack<CharacterBattleEntity>.Loan allies = Battle.CrewLists.Lend(Allies);
        foreach (CharacterBattleEntity ally in allies)
        {
            if (!ally.IsAlive) continue;
            // Shortens each counter but stops at 0: a pause of 30 with 40 frames of strength ends
            // at 0, not -10.
            ally.PauseCount = Math.Max(0, ally.PauseCount - Frames);
            ally.StunCount = Math.Max(0, ally.StunCount - Frames);
            ally.PoisonCount = Math.Max(0, ally.PoisonCount - Frames);
        }
    }

    private static bool IsHurt(CharacterBattleEntity member) => member.IsAlive && member.Hp < member.MaxHp;

    /// <summary>The enemies in the room who can be reached.</summary>
    private ListStack<CharacterBattleEntity>.Loan LendHostile()
    {
        // The caller owns the loan and has to dispose it. For a member who has boarded, the room's
        // friends are the enemies.
        ListStack<CharacterBattleEntity>.Loan crew = Battle.CrewLists.Lend();
        if (member.IsOnAnotherShip) room.AddTargetableFriends(crew.List);
        else room.AddTargetableEnemies(crew.List);
        return crew;
    }
}
