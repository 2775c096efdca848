/*
 * Turns a room type into a new entity of the class that holds its battle behaviour. Create passes
 * the entity nothing, so ship and room record have to be set afterwards. Lifts are not made here,
 * since their constructor needs the ship and the shaft.
 */
using Orvane.Game.Battle.Ship.Rooms.Systems;
using Orvane.Game.Battle.Ship.Rooms.Weapons;

namespace Orvane.Game.Battle.Ship.Rooms;

/// <summary>What a room can do in a battle goes by its type.</summary>
internal static class BattleRooms
{
    /// <summary>
    /// A type without an arm of its own becomes a plain RoomBattleEntity and raises no error, so a
    /// new kind of room with special behaviour needs its arm here.
    /// </summary>
    public static RoomBattleEntity Create(RoomType type) => type switch
    {
        RoomType.Laser or RoomType.StationMissile or RoomType.SuperWeapon => new WeaponRoomEntity(),
        RoomType.Engine => new EngineRoomEntity(),
        RoomType.Shield => new ShieldRoomEntity(),
        RoomType.Reactor => new ReactorRoomEntity(),
        RoomType.Missile or RoomType.Cannon => new MissileRoomEntity(),
        RoomType.Teleport => new TeleportRoomEntity(),
        RoomType.Carrier => new CarrierRoomEntity(),
        RoomType.AntiCraft => new AntiCraftRoomEntity(),
        RoomType.Medical => new MedicalRoomEntity(),
        RoomType.Trap => new TrapRoomEntity(),
        RoomType.Radar => new RadarRoomEntity(),
        RoomType.Stealth => new CloakingRoomEntity(),
        RoomType.Android => new AndroidRoomEntity(),
        RoomType.AntiTeleport => new AntiTeleportRoomEntity(),
        RoomType.Hacker => new HackerRoomEntity(),
        RoomType.Booster => new BoosterRoomEntity(),
        RoomType.Debuffer => new DebufferRoomEntity(),
        _ => new RoomBattleEntity(),
    };
}
