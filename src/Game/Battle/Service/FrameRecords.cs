using Orvane.Game.Battle.Crafts;
using Orvane.Game.Battle.Crew;
using Orvane.Game.Battle.Missiles;
using Orvane.Game.Battle.Ship;
using Orvane.Game.Battle.Ship.Rooms;
using Orvane.Game.Battle.Ship.Rooms.Weapons;
using Orvane.Game.Battle.Simulation;
using Orvane.Model.Rules;

namespace Orvane.Game.Battle.Service;

/// <summary>
/// Where a battle stands, in the records that travel: both ships with all that changes aboard, then what flies between them.
/// </summary>
public static class FrameRecords
{
    public static List<OvObject> Of(BattleFrameController fight) =>
    [
        RecordShip(fight, fight.attackingShipEntity!),
        RecordShip(fight, fight.defendingShipEntity!),
        .. fight.missileObjects.OfType<MissileEntity>().Select(missile => new OvMissile
        {
            MissileId = missile.Id,
            MissileDesignId = missile.missileDesign?.MissileDesignId ?? 0,
            PositionX = missile.Position.x,
            PositionY = missile.Position.y,
            TargetRoomId = missile.targetRoom?.Id ?? 0,
        }),
        .. fight.craftObjects.OfType<CraftEntity>().Select(craft => new OvCraft
        {
            CraftId = craft.Id,
            Hp = craft.Hp,
            Progress = craft.OvCraft.Progress,
            ArrivedFrame = craft.OvCraft.ArrivedFrame,
            PositionX = craft.Position.x,
            PositionY = craft.Position.y,
            TargetRoomId = craft.targetRoom?.Id ?? 0,
        }),
    ];

    private static OvBattleShip RecordShip(BattleFrameController fight, ShipBattleEntity ship)
    {
        OvBattleShip record = new()
        {
            ShipId = ship.OvShip!.ShipId,
            Hp = ship.HullPoints,
            Shield = ship.AvailableShield,
            CenterX = ship.Position.x,
            CenterY = ship.Position.y,
        };
        foreach (RoomBattleEntity room in ship.battleRooms) record.OvBattleRooms.Add(Room(room));
        foreach (CharacterBattleEntity member in fight.characterObjects.OfType<CharacterBattleEntity>())
            if (member.shipEntity == ship) record.OvBattleCharacters.Add(Member(member));
        foreach (LiftBattleEntity lift in fight.liftObjects.OfType<LiftBattleEntity>())
            if (lift.shipEntity == ship)
                record.Lifts.Add(new()
                    { OriginRoomId = lift.Id, Speed = lift.Speed, XInPixels = (float)lift.Position.x, YInPixels = (float)lift.Position.y });
        return record;
    }

    private static OvBattleRoom Room(RoomBattleEntity room)
    {
        OvRoom state = room.Room!;
        return new()
        {
            RoomId = state.RoomId,
            ShipId = state.ShipId,
            ServerRoomStatus = state.RoomStatus,
            Row = state.Row,
            Column = state.Column,
            CenterX = room.PositionInWorld.x,
            CenterY = room.PositionInWorld.y,
            SystemPower = BattleMath.Saturate(room.Hp),
            CapacityUsed = state.CapacityUsed,
            TargetRoomId = room.TargetRoom?.Id ?? 0,
            TargetCraftId = (room as AntiCraftRoomEntity)?.targetCraft?.Id ?? 0,
            AssignedPower = state.AssignedPower,
            Progress = state.TotalProgress,
        };
    }

    private static OvBattleCharacter Member(CharacterBattleEntity member) => new()
    {
        CharacterId = member.Id,
        Level = member.Character!.Level,
        BattleCharacterHp = member.Hp,
        Stamina = member.Stamina,
        OriginRoomId = member.OriginRoom?.Id ?? 0,
        RoomId = member.CurrentRoom?.Id ?? 0,
        TargetRoomId = member.TargetRoom?.Id ?? 0,
        Fatigue = member.Character.Fatigue,
        XCoordinateShipRelative = member.Position.x,
        YCoordinateShipRelative = member.Position.y,
    };
}
