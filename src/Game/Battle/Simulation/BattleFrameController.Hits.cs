using Orvane.Game.Battle.Missiles;
using Orvane.Game.Battle.Ship;
using Orvane.Game.Battle.Ship.Rooms;
using Orvane.Game.Entities;
using Orvane.Game.Entities.Ship;
using Orvane.Model.Rules;

namespace Orvane.Game.Battle.Simulation;

/// <summary>What happens where a shot arrives: at the shield, at a craft, or at a room and all who are in it.</summary>
public sealed partial class BattleFrameController
{
    [NoSync] private readonly List<(RoomBattleEntity Room, Damage Damage)> blast = new(16);

    public void MissileHit(MissileEntity missile, bool hitShield)
    {
        BattleReport.ShipReport.MissileReport? report = missile.MissileReport;
        bool isAtCraft = missile.targetType == TargetType.Craft;
        if (isAtCraft ? missile.targetCraft is not { IsAlive: true } : missile.ShipBattleEntity?.enemyShipEntity is { Cloaking: true })
        {
            report?.missed = true;
            // Nobody finds the ship behind its shield, but the shield still stops a shell.
            if (hitShield && missile is RocketMissileEntity) View.Burst(missile);
        }
        else if (isAtCraft)
        {
            report?.hitTarget = true;
            View.Hit(missile, shield: false);
            missile.targetCraft!.HitByMissile(missile);
        }
        else if (missile.targetRoom is { ShipBattleEntity: { } ship } room)
        {
            View.Hit(missile, hitShield);
            if (hitShield)
            {
                double lost = ship.ShieldDamage(missile.ShieldDamage);
                report?.dealtHp += lost;
                report?.hitShield = true;
            }
            else
            {
                report?.hitTarget = true;
                Shake(ship, missile.missileDesign!);
                Strike(missile, room, ship, missile.missileDesign!, missile.hitDamageMod, missile.Damage);
            }
        }
        End(missile);
    }

    /// <summary>The ship evaded it.</summary>
    public void MissileMissed(MissileEntity missile, ShipBattleEntity shipEntity, bool showMissText)
    {
        if (showMissText) View.Missed(missile);
        missile.MissileReport?.missed = true;
        End(missile);
        shipEntity.OvBattleShip?.ShipReport?.missileDodges += 1;
    }

    public void StationMissileHit(StationMissileEntity missile)
    {
        // The roll is taken first: it is drawn even against a ship that can't be seen.
        if (missile.ShouldDodge() || missile.targetShipEntity is not { Cloaking: false } ship || missile.targetRoom is not { } room)
            View.Missed(missile);
        else
        {
            View.Hit(missile);
            Shake(ship, missile.missileDesign!);
            Strike(missile, room, ship, missile.missileDesign!, 1, missile.Damage);
        }
        RemoveFromSceneObjectRegister(missile);
        missile.ResetMissile();
    }

    private void End(MissileEntity missile)
    {
        RemoveFromSceneObjectRegister(missile);
        missile.RemoveAndCleanup();
    }

    private void Shake(ShipBattleEntity ship, MissileDesign design)
    {
        double force = Math.Max(0.1, design.SystemDamage + design.DirectSystemDamage + design.HullDamage);
        if (design.HullPercentageDamage + Math.Floor(2 * force) >= 1) View.Shaken(ship, BattleMath.Saturate(force * 100));
    }

    /// <summary>All rooms of more than one row, or those around the target; otherwise only the target.</summary>
    private void Strike(GameEntity source, RoomBattleEntity target, ShipBattleEntity ship, MissileDesign design,
        double modifier, Damage damage)
    {
        if (design.ExplosionType != ExplosionType.All)
        {
            DamageRoomWithMissile(source, target, ship, design, modifier, damage);
            return;
        }
        using ListStack<RoomBattleEntity>.Loan rooms = RoomLists.Lend();
        if (design.ExplosionRadius < 1) rooms.List.AddRange(ship.RoomsOfType(RoomType.None));
        else ship.GetRoomsWithinRadiusOfPosition(rooms.List, target, design.ExplosionRadius, getAllTargets: true);
        foreach (RoomBattleEntity room in rooms)
            if (room.RoomDesign is { Rows: > 1 }) DamageRoomWithMissile(source, room, ship, design, modifier, damage);
    }

    private void DamageRoomWithMissile(GameEntity source, RoomBattleEntity room, ShipBattleEntity ship, MissileDesign design,
        double modifier, Damage damage)
    {
        if (design.ExplosionType != ExplosionType.Radius)
        {
            room.AffectedByMissile(design, modifier);
            DamageRoom(room, ship, source, design.ExplosionType, damage);
            return;
        }
        // Each cell of a room has its share.
        using ListStack<Grid>.Loan cells = CellLists.Lend();
        ship.GetGridsWithinRadiusOfPosition(room, design.ExplosionRadius, cells.List);
        blast.Clear();
        foreach (Grid cell in cells)
        {
            if (cell.RoomEntity is not RoomBattleEntity hit) continue;
            int known = blast.Count - 1;
            while (known >= 0 && blast[known].Room != hit) known--;
            if (known < 0) blast.Add((hit, damage / cells.Count));
            else blast[known] = (hit, blast[known].Damage + damage / cells.Count);
        }
        for (int i = 0; i < blast.Count; i++)
        {
            blast[i].Room.AffectedByMissile(design, modifier);
            DamageRoom(blast[i].Room, ship, source, design.ExplosionType, blast[i].Damage);
        }
    }

    /// <summary>
    /// The crew suffer, then the room; the hull takes what the room can't, and a
    /// part of its own. A protected or breached room shields the hull from both.
    /// </summary>
    private static void DamageRoom(RoomBattleEntity room, ShipBattleEntity ship, GameEntity source, ExplosionType type, Damage damage)
    {
        room.CharactersTakeDamage(source, damage.Character);
        bool isEmptyShell = room.MaxHp <= 0 && type == ExplosionType.All;
        double before = room.Hp;
        int beyond = isEmptyShell ? 0 : room.TakeDamage(damage.System, damage.DirectSystem, ignoreModules: false);
        Book(source, before - room.Hp);
        if (!room.CanFunction) return;
        int hull = isEmptyShell ? 0 : (int)((long)damage.Hull * 100 / Math.Max(1, 100 + room.TotalDefenceBonus));
        if (beyond + hull < 1) return;
        double left = ship.Hp;
        ship.TakeDamage(beyond + hull);
        Book(source, left - ship.Hp);
    }

    /// <summary>The report tells who has done how much.</summary>
    private static void Book(GameEntity source, double dealt)
    {
        if (source is StationMissileEntity { stationEntity.shipEntity: ShipBattleEntity helped })
            helped.OvBattleShip?.ShipReport?.stationDealtHp += dealt;
        else (source as MissileEntity)?.MissileReport?.dealtHp += dealt;
    }
}
