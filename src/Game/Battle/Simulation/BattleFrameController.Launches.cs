using Orvane.Game.Battle.Crafts;
using Orvane.Game.Battle.Missiles;
using Orvane.Game.Battle.Ship;
using Orvane.Game.Battle.Ship.Rooms;
using Orvane.Game.Battle.Ship.Rooms.Weapons;
using Orvane.Game.Entities;

namespace Orvane.Game.Battle.Simulation;

/// <summary>
/// Sends shots and crafts on their way. Here it is decided where each one goes: some kinds choose a room for each shot of a
/// volley, and some no room twice. What flies is used again, like everything that comes and goes.
/// </summary>
public sealed partial class BattleFrameController
{
    /// <summary>A shot that is meant for all goes this much farther than the ship's middle.</summary>
    private const float BeyondShip = 1.5f;

    /// <summary>Chooses where a shot goes and sends it. None is launched when each room may be hit only once and all have been.</summary>
    public MissileEntity? AttackFromRoomWithMissile(WeaponRoomEntity firingRoom, GameEntity newTarget, MissileDesign missileDesign,
        int shotInVolley, int maxVolley, Skin? missileSkin, double damageMod)
    {
        View.VolleyShot(firingRoom, newTarget, missileDesign, shotInVolley, maxVolley, missileSkin);
        if (ChooseTarget(firingRoom, newTarget, missileDesign, shotInVolley, maxVolley) is not { } target) return null;
        firingRoom.targetedEntities.Add(target);

        MissileEntity missile = NewMissile(missileDesign, missileDesign.FlightType, firingRoom.ShipBattleEntity!, damageMod);
        missile.shotInVolley = shotInVolley;
        missile.missileSkin = missileSkin;
        missile.firingRoom = firingRoom;
        missile.Position = firingRoom.Position;
        if (target is CraftInterface craft)
        {
            missile.targetType = TargetType.Craft;
            missile.targetCraft = craft;
        }
        else
        {
            missile.targetType = TargetType.SingleRoom;
            missile.targetRoom = (RoomBattleEntity)target;
        }
        missileObjects.Add(missile);
        Vector2Double start = firingRoom.PositionInWorld;
        missile.ShootFrom(start,
            missileDesign is { ExplosionType: ExplosionType.All, ExplosionRadius: 0 }
                ? FarPoint(start, newTarget.ShipBattleEntity!) : target.PositionInWorld);
        View.Fired(missile);
        firingRoom.ShipBattleEntity!.OvBattleShip?.ShipReport?.AddNewMissileReport(missile.Id, firingRoom.Id, 0);
        return missile;
    }

    public CraftEntity AttackFromRoomWithCraft(CarrierRoomEntity firingRoom, RoomBattleEntity targetRoom, CraftDesign craftDesign,
        int shotInVolley, int maxVolley, OvBattleItem? ammoItem, double damageMod)
    {
        RoomBattleEntity target = targetRoom;
        if (maxVolley != 1 && (firingRoom.ForcedTargetRoom != null || shotInVolley <= 1)) firingRoom.targetedEntities.Clear();
        else if (craftDesign.CraftTargetType != CraftTargetType.Single)
        {
            List<RoomBattleEntity> rooms = targetRoom.ShipBattleEntity!.RoomEntitiesWithHp;
            bool isUnique = craftDesign.CraftTargetType == CraftTargetType.RandomUnique;
            if (isUnique && firingRoom.targetedEntities.Count >= rooms.Count) firingRoom.targetedEntities.Clear();
            target = (isUnique ? Draw(rooms, firingRoom.targetedEntities, shotInVolley, 0) : Choose(rooms, shotInVolley, shotInVolley))
                ?? targetRoom;
        }
        firingRoom.targetedEntities.Add(target);

        CraftEntity craft = crafts.Take(currentFrame);
        craft.OvCraft.CraftDesign = craftDesign;
        craft.OvCraft.CraftId = recordCraftId++;
        craft.item = ammoItem;
        craft.skin = firingRoom.Room.CraftSkin;
        craft.squadId = firingRoom.launchIndex;
        craft.firingRoom = firingRoom;
        craft.shipEntity = firingRoom.shipEntity;
        craft.targetRoom = target;
        craft.Position = firingRoom.Position;
        craft.InBattle = true;
        craft.bonusDamage = damageMod;
        craftObjects.Add(craft);
        craft.Initialize();
        View.Launched(craft);
        return craft;
    }

    public MissileEntity? AttackFromCraft(CraftPartEntity craftEntity, RoomBattleEntity targetRoomEntity, MissileDesign missileDesign,
        int shotInVolley, double damageMod)
    {
        CraftEntity host = craftEntity.HostEntity!;
        RoomBattleEntity target = targetRoomEntity;
        if (shotInVolley <= 1 && missileDesign.Volley != 1) host.targetedRooms.Clear();
        else if (missileDesign.ExplosionType is ExplosionType.RandomUnique or ExplosionType.RandomOnce)
        {
            using ListStack<RoomBattleEntity>.Loan around = LendRoomsAround(targetRoomEntity, missileDesign);
            if (host.targetedRooms.Count >= around.Count)
            {
                if (missileDesign.ExplosionType == ExplosionType.RandomOnce) return null;
                host.targetedRooms.Clear();
            }
            target = Draw(around.List, host.targetedRooms, shotInVolley, shotInVolley) ?? targetRoomEntity;
        }
        else if (missileDesign.ExplosionType == ExplosionType.Random)
            target = Choose(targetRoomEntity.ShipBattleEntity!.RoomEntitiesWithHp, shotInVolley, 0) ?? targetRoomEntity;
        host.targetedRooms.Add(target);

        // A craft's rockets fly straight, whatever their design says.
        FlightType flight = missileDesign.FlightType == FlightType.Immediate ? FlightType.Immediate : FlightType.Linear;
        MissileEntity missile = NewMissile(missileDesign, flight, host.ShipBattleEntity!, host.bonusDamage);
        missile.hitDamageMod = damageMod;
        missile.shotInVolley = shotInVolley;
        missile.missileSkin = host.skin?.OfSameSet(missileDesign.SpriteId, missileDesign.MissileDesignId);
        missile.Position = craftEntity.Position;
        missile.targetRoom = target;
        missile.SetStartLocation(craftEntity.Position);
        missile.SetTargetLocation(missileDesign.ExplosionType == ExplosionType.All
            ? FarPoint(craftEntity.Position, target.ShipBattleEntity!) : target.PositionInWorld);
        missileObjects.Add(missile);
        View.Fired(missile);
        host.ShipBattleEntity!.OvBattleShip?.ShipReport?.AddNewMissileReport(missile.Id, 0, host.Id);
        return missile;
    }

    public StationMissileEntity AttackFromStationWithMissile(StationEntity firingStation,
        ShipBattleEntity targetEntity, MissileDesign missileDesign)
    {
        StationMissileEntity missile = new()
        {
            Id = stationMissileId++,
            InUse = true,
            InBattle = true,
            shipEntity = firingStation.shipEntity,
            stationEntity = firingStation,
            missileDesign = missileDesign,
            targetShipEntity = targetEntity,
            startFrame = currentFrame,
            arrivalFrame = currentFrame + missileDesign.Speed - 1,
        };
        missile.targetRoom = Choose(targetEntity.RoomEntitiesWithHp, missile.Id, 0);
        missileObjects.Add(missile);
        View.Fired(missile);
        return missile;
    }

    /// <summary>The craft is gone from its carrier, from those who aimed at it and from the clock.</summary>
    public void CraftDie(CraftEntity craftEntity)
    {
        ShipBattleEntity ship = craftEntity.ShipBattleEntity!;
        foreach (RoomBattleEntity room in ship.RoomsOfType(RoomType.Carrier)) (room as CarrierRoomEntity)?.crafts.Remove(craftEntity);
        foreach (RoomBattleEntity room in ship.enemyShipEntity!.RoomsOfType(RoomType.AntiCraft))
            if (room is AntiCraftRoomEntity { targetCraft: { } aim } gun && aim.HostEntity == craftEntity) gun.targetCraft = null;
        RemoveFromSceneObjectRegister(craftEntity);
        View.Gone(craftEntity);
    }

    public void CraftPartDie(CraftPartEntity craftPartEntity)
    {
        foreach (RoomBattleEntity room in craftPartEntity.ShipBattleEntity!.enemyShipEntity!.RoomsOfType(RoomType.AntiCraft))
            if (room is AntiCraftRoomEntity gun && gun.targetCraft == craftPartEntity) gun.targetCraft = null;
        View.Gone(craftPartEntity);
    }

    /// <summary>Null when the volley has no room left.</summary>
    private GameEntity? ChooseTarget(WeaponRoomEntity firingRoom, GameEntity newTarget, MissileDesign design,
        int shotInVolley, int maxVolley)
    {
        if (firingRoom.ForcedTargetRoom != null || (shotInVolley <= 1 && maxVolley != 1))
        {
            firingRoom.targetedEntities.Clear();
            return newTarget;
        }
        bool isOnce = design.ExplosionType is ExplosionType.RandomUnique or ExplosionType.RandomOnce;
        if (newTarget is not RoomBattleEntity || !(isOnce || design.ExplosionType == ExplosionType.Random)) return newTarget;
        using ListStack<RoomBattleEntity>.Loan rooms = LendRoomsAround(newTarget, design);
        if (!isOnce) return Choose(rooms.List, shotInVolley, shotInVolley) ?? newTarget;
        if (firingRoom.targetedEntities.Count >= rooms.Count)
        {
            if (design.ExplosionType == ExplosionType.RandomOnce) return null;
            firingRoom.targetedEntities.Clear();
        }
        return Draw(rooms.List, firingRoom.targetedEntities, shotInVolley, 0) ?? newTarget;
    }

    /// <summary>Where the shots of a volley spread: around their target, or all over the ship.</summary>
    private ListStack<RoomBattleEntity>.Loan LendRoomsAround(GameEntity target, MissileDesign design)
    {
        ShipBattleEntity ship = target.ShipBattleEntity!;
        ListStack<RoomBattleEntity>.Loan rooms = RoomLists.Lend();
        if (design.ExplosionRadius >= 1)
            ship.GetRoomsWithinRadiusOfPosition(rooms.List, target, design.ExplosionRadius, getAllTargets: true);
        else rooms.List.AddRange(ship.RoomEntitiesWithHp);
        return rooms;
    }

    /// <summary>One of the rooms that the volley has not had yet.</summary>
    private RoomBattleEntity? Draw<T>(List<RoomBattleEntity> rooms, List<T> targeted, int id, int index) where T : GameEntity
    {
        using ListStack<RoomBattleEntity>.Loan left = RoomLists.Lend();
        foreach (RoomBattleEntity room in rooms)
            if (room is not T entity || !targeted.Contains(entity)) left.List.Add(room);
        return Choose(left.List, id, index);
    }

    private MissileEntity NewMissile(MissileDesign design, FlightType flight, ShipBattleEntity ship, double bonusDamage)
    {
        MissileEntity missile = missiles.Take(flight, currentFrame);
        missile.Id = missileId++;
        missile.InBattle = true;
        missile.missileDesign = design;
        missile.shipEntity = ship;
        missile.bonusDamage = bonusDamage;
        return missile;
    }

    /// <summary>
    /// Where a shot ends that is meant for the whole ship: beyond its middle. Reckoned in single precision, as in battles that are stored.
    /// </summary>
    private static Vector2Double FarPoint(Vector2Double from, ShipBattleEntity ship)
    {
        float x = (float)from.x;
        float y = (float)from.y;
        float wayX = (float)ship.Position.x - x;
        float wayY = (float)ship.Position.y - y;
        float length = MathF.Sqrt(wayX * wayX + wayY * wayY);
        if (length <= 0.00001f) return new(x, y);
        return new(x + length * (wayX / length) * BeyondShip, y + length * (wayY / length) * BeyondShip);
    }
}
