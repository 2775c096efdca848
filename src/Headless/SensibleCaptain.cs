using Orvane.Game.Battle.Crew;
using Orvane.Game.Battle.Ship;
using Orvane.Game.Battle.Ship.Rooms;
using Orvane.Game.Battle.Ship.Rooms.Systems;
using Orvane.Game.Battle.Ship.Rooms.Weapons;
using Orvane.Game.Battle.Simulation;
using Orvane.Game.Entities;
using Orvane.Model.Shared.Enums;

namespace Orvane.Headless;

/// <summary>
/// Commands like a player who has understood the fight, one at a time: the rockets that were bought into the racks, hands to what is
/// broken, and all weapons at that of the enemy which breaks soonest. It sees nothing that a player doesn't.
/// </summary>
public sealed class SensibleCaptain(BattleFrameController course, ShipBattleEntity ship)
{
    private const int MostRepairers = 2;

    private readonly Dictionary<CharacterBattleEntity, RoomBattleEntity> repairers = [];
    private RoomBattleEntity? prey;

    private IEnumerable<WeaponRoomEntity> Weapons => ship.battleRooms.OfType<WeaponRoomEntity>().Where(static weapon => weapon.IsAlive);

    private IEnumerable<RoomBattleEntity> Targets =>
        ship.enemyShipEntity!.TargetableRoomEntities.Where(static room => room is { CanFunction: true, MaxHp: > 0 });

    /// <summary>Gives the most urgent command, if there is any.</summary>
    public void Think() => _ = Load() || CallBack() || Repair() || Aim();

    private bool Load()
    {
        WeaponRoomEntity? rack = Weapons.FirstOrDefault(static weapon => weapon is MissileRoomEntity { AmmoItem: null });
        return rack != null && ship.OvShip!.GetItemsByTypeAndRank(ItemType.Missile, rack.RoomDesign.ItemRank, getAvailableOnly: true)
            is [.., var best] && Tell(rack, rack, BattleCommandType.SetItem, best.ItemDesignId);
    }

    /// <summary>Crew who have mended what they were sent for go back to work.</summary>
    private bool CallBack()
    {
        (CharacterBattleEntity? member, _) = repairers.FirstOrDefault(static sent =>
            !sent.Key.IsAlive || sent.Value.IsDisabled || sent.Value.Hp >= sent.Value.MaxHp);
        if (member == null) return false;
        repairers.Remove(member);
        return Tell(member, null, BattleCommandType.SetTarget);
    }

    private bool Repair()
    {
        if (repairers.Count >= MostRepairers) return false;
        RoomBattleEntity? broken = ship.battleRooms
            .Where(room => !room.IsDisabled && room.Hp < room.MaxHp / 2 && !repairers.ContainsValue(room)
                && !room.friendlyTargetingCharacters.Exists(static member => member.IsAlive))
            .MinBy(static room => room is ReactorRoomEntity ? 0 : room is WeaponRoomEntity ? 1 : 2);
        CharacterBattleEntity? hand = broken == null ? null : ship.characterEntities.OfType<CharacterBattleEntity>()
            .Where(member => member is { IsAlive: true, IsOnAnotherShip: false, CurrentRoom: { } room } && room.Hp >= room.MaxHp
                && !repairers.ContainsKey(member) && !member.CurrentRoomHasAttackableEnemy)
            .MaxBy(static member => member.Character!.currentStats.RPR);
        if (hand == null) return false;
        repairers[hand] = broken!;
        return Tell(hand, broken, BattleCommandType.SetTarget);
    }

    /// <summary>When no weapon of theirs works any more, what is broken lets every shot through to the hull.</summary>
    private bool Aim()
    {
        if (prey is not { Hp: > 0, CanFunction: true })
            prey = Targets.MinBy(static room => (room is WeaponRoomEntity { Hp: > 0 } ? 0 : 1, room.Hp * (100 + room.TotalDefenceBonus)));
        return Weapons.FirstOrDefault(weapon => weapon.RoomDesign.HasFlag(RoomFlags.RequireTarget)
                && (weapon.DesiredTargetRoom ?? weapon.TargetRoom) != prey)
            is { } weapon && Tell(weapon, prey, BattleCommandType.SetTarget);
    }

    private bool Tell(GameEntity actor, GameEntity? target, BattleCommandType type, int parameter = 0)
    {
        course.AddCommand(actor, target, type, parameter, manual: true, updateServer: false);
        return true;
    }
}
