using System.Globalization;

namespace Orvane.Game.Battle.Service;

/// <summary>
/// Finds in what two computers differ at one frame of a battle: ships first, each with its rooms, its crew and its lifts, then
/// crafts and rockets. Somebody who was knocked out may be missing.
/// </summary>
public static class FrameComparison
{
    /// <summary>How far positions and hit points may differ.</summary>
    private const double Little = 0.01, VeryLittle = 0.0001;

    private static readonly Kind<OvBattleShip> ships = new(BattleSyncEntity.Ship, "Ship", ship => ship.ShipId,
    [
        new(SyncErrorType.HP, "HP Not Equal", ship => ship.Hp, Little),
        new(SyncErrorType.Shield, "Shield Not Equal", ship => ship.Shield, Little),
        new(SyncErrorType.PositionX, "CenterX Not Equal", ship => ship.CenterX, Little),
        new(SyncErrorType.PositionY, "CenterY Not Equal", ship => ship.CenterY, Little),
    ]);

    private static readonly Kind<OvBattleRoom> rooms = new(BattleSyncEntity.Room, "Room", room => room.RoomId,
    [
        new(SyncErrorType.RoomStatus, "Invalid Room Status", room => (int)room.RoomStatus),
        new(SyncErrorType.RoomRow, "Grid Position Invalid", room => room.Row),
        new(SyncErrorType.RoomRow, "Grid Position Invalid", room => room.Column),
        new(SyncErrorType.PositionX, "World Position Invalid", room => room.CenterX, Little),
        new(SyncErrorType.PositionX, "World Position Invalid", room => room.CenterY, Little),
        new(SyncErrorType.Level, "Invalid Hp", room => room.SystemPower),
        new(SyncErrorType.CapacityUsed, "Invalid Capacity Used", room => room.CapacityUsed),
        new(SyncErrorType.TargetId, "Invalid TargetRoomId", room => room.TargetRoomId),
        new(SyncErrorType.AssignedPower, "Invalid Assigned Power", room => room.AssignedPower),
        new(SyncErrorType.Progress, "Progress Not Equal", room => (double)room.Progress),
        new(SyncErrorType.TargetId, "Invalid TargetCraftId", room => room.TargetCraftId),
    ]);

    private static readonly Kind<OvBattleCharacter> crew = new(BattleSyncEntity.Character, "Character", member => member.CharacterId,
    [
        new(SyncErrorType.Level, "Invalid Character Level", member => member.Level),
        new(SyncErrorType.HP, "Invalid Character Hp", member => member.BattleCharacterHp, Little),
        new(SyncErrorType.Stamina, "Invalid Character Stamina", member => member.Stamina),
        new(SyncErrorType.OriginRoom, "Invalid Character OriginRoomId", member => member.OriginRoomId),
        new(SyncErrorType.CurrentRoom, "Invalid Character RoomId", member => member.RoomId),
        new(SyncErrorType.TargetId, "Invalid Character TargetRoomId", member => member.TargetRoomId),
        new(SyncErrorType.Fatigue, "Invalid Character Fatigue", member => member.Fatigue),
        new(SyncErrorType.PositionX, "XCoordinateShipRelative Not Equal", member => member.XCoordinateShipRelative, Little),
        new(SyncErrorType.PositionY, "YCoordinateShipRelative Not Equal", member => member.YCoordinateShipRelative, Little),
    ], member => member.BattleCharacterHp <= 0);

    private static readonly Kind<OvLift> lifts = new(BattleSyncEntity.Lift, "Lift", lift => lift.OriginRoomId,
    [
        new(SyncErrorType.Speed, "Speed Not Equal", lift => lift.Speed, VeryLittle),
        new(SyncErrorType.PositionX, "PosX Not Equal", lift => lift.XInPixels, Little),
        new(SyncErrorType.PositionY, "PosY Not Equal", lift => lift.YInPixels, Little),
    ]);

    private static readonly Kind<OvCraft> crafts = new(BattleSyncEntity.Craft, "Craft", craft => craft.CraftId,
    [
        new(SyncErrorType.TargetId, "TargetRoomId Not Equal", craft => craft.TargetRoomId),
        new(SyncErrorType.PositionX, "PositionX Not Equal", craft => craft.PositionX, Little),
        new(SyncErrorType.PositionY, "PositionY Not Equal", craft => craft.PositionY, Little),
        new(SyncErrorType.HP, "HP Not Equal", craft => craft.Hp, Little),
        new(SyncErrorType.Progress, "Progress Not Equal", craft => (double)Math.Min(craft.Progress, 1), VeryLittle),
        new(SyncErrorType.ArrivedFrame, "ArrivedFrame Not Equal", craft => craft.ArrivedFrame),
    ]);

    private static readonly Kind<OvMissile> missiles = new(BattleSyncEntity.Missile, "Missile", missile => missile.MissileId,
    [
        new(SyncErrorType.TargetId, "TargetRoomId Not Equal", missile => missile.TargetRoomId),
        new(SyncErrorType.PositionX, "PositionX Not Equal", missile => missile.PositionX, Little),
        new(SyncErrorType.PositionY, "PositionY Not Equal", missile => missile.PositionY, Little),
    ]);

    /// <summary>Both as <see cref="FrameRecords"/> gives them.</summary>
    public static IEnumerable<FrameDifference> Between(IReadOnlyCollection<OvObject> own, IReadOnlyCollection<OvObject> servers)
    {
        foreach (OvBattleShip ship in own.OfType<OvBattleShip>())
        {
            foreach (FrameDifference difference in ships.Compare([ship], servers.OfType<OvBattleShip>())) yield return difference;
            if (servers.OfType<OvBattleShip>().FirstOrDefault(other => other.ShipId == ship.ShipId) is not { } twin) continue;
            foreach (FrameDifference difference in rooms.Compare(ship.OvBattleRooms, twin.OvBattleRooms)) yield return difference;
            foreach (FrameDifference difference in crew.Compare(ship.OvBattleCharacters, twin.OvBattleCharacters)) yield return difference;
            foreach (FrameDifference difference in lifts.Compare(ship.Lifts, twin.Lifts)) yield return difference;
        }
        foreach (FrameDifference difference in crafts.Compare(own.OfType<OvCraft>(), servers.OfType<OvCraft>())) yield return difference;
        foreach (FrameDifference difference in missiles.Compare(own.OfType<OvMissile>(), servers.OfType<OvMissile>()))
            yield return difference;
    }

    private sealed record Field<T>(SyncErrorType Error, string Label, Func<T, double> Value, double Tolerance = 0);

    private sealed record Kind<T>(BattleSyncEntity Entity, string Name, Func<T, int> Id, Field<T>[] Fields, Func<T, bool>? MayMiss = null)
    {
        public IEnumerable<FrameDifference> Compare(IEnumerable<T> own, IEnumerable<T> servers)
        {
            Dictionary<int, T> known = servers.DistinctBy(Id).ToDictionary(Id);
            foreach (T record in own)
            {
                if (!known.TryGetValue(Id(record), out T? twin))
                {
                    if (MayMiss?.Invoke(record) != true)
                        yield return new(Entity, SyncErrorType.Exist, $"{Name} {Id(record)} does not exist on server!");
                    continue;
                }
                foreach (Field<T> field in Fields)
                {
                    double here = field.Value(record);
                    double there = field.Value(twin);
                    if (Math.Abs(here - there) > field.Tolerance)
                        yield return new(Entity, field.Error,
                            string.Create(CultureInfo.InvariantCulture, $"{Name} {Id(record)} {field.Label}: {there} /= {here}"));
                }
            }
        }
    }
}
