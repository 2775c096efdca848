using Orvane.Game.Battle.Crew;
using Orvane.Game.Battle.Ship;
using Orvane.Game.Battle.Ship.Rooms;
using Orvane.Game.Battle.Ship.Rooms.Systems;
using Orvane.Game.Entities.Ship;
using Orvane.Model.Rules.Battle;

namespace Orvane.Game.Battle.Simulation;

/// <summary>Makes both ships of a battle from its record, and binds them. Pictures may be hung on them afterwards.</summary>
public static class BattleSetup
{
    /// <summary>Ready for its first frame. The lookups must be those of the battle. A record that nobody can fight is refused.</summary>
    public static BattleFrameController Prepare(OvBattle battle, BattleRules rules, Action? beginReport = null)
    {
        if (BattleFaults.Of(battle) is { } fault) throw new InvalidDataException($"The battle {battle.BattleId} can't be fought. {fault}");
        BattleFrameController frames = new();
        ShipBattleEntity attacker = Build(battle.AttackingOvShip!, isMirrored: false);
        ShipBattleEntity defender = Build(battle.DefendingOvShip!, isMirrored: true);
        frames.InitFrameController(battle, rules, attacker, defender, Station(battle, defender));
        beginReport?.Invoke();
        frames.PrepareShips();
        return frames;
    }

    private static ShipBattleEntity Build(OvBattleShip record, bool isMirrored)
    {
        record.ConvertedHp = record.InitialHP = Math.Floor(record.Hp * 100);
        record.InitializeShip();
        ShipBattleEntity ship = new() { OvShip = record, isFlipped = isMirrored };
        ship.CreateGridsNew(null, isMirrored, createGridObjects: false);
        foreach (OvBattleRoom room in record.OvBattleRooms)
            if (room.RoomStatus != RoomStatus.Inventory) Add(ship, room);
        ship.InitializeShip();
        // By name, not as they were hired: this order gives them their seats and their turns.
        foreach (OvBattleCharacter member in record.OvBattleCharacters.Array)
        {
            if (member.RoomId == 0 || member.ShipId != record.ShipId
                || ship.roomEntities.Find(room => room.Id == member.RoomId) is not { } place) continue;
            CharacterBattleEntity entity = new();
            member.SetShip(record);
            entity.SetCharacterEntity(ship, place, member);
            ship.characterEntities.Add(entity);
        }
        return ship;
    }

    private static void Add(ShipBattleEntity ship, OvBattleRoom record)
    {
        RoomDesign design = record.RoomDesign!;
        RoomBattleEntity room = BattleRooms.Create(design.RoomType);
        room.shipEntity = ship;
        room.Room = record;
        room.positionNum = design.Columns;
        record.SystemPower = design.MaxSystemPower;
        record.PowerGenerated = design.MaxPowerGenerated;
        record.Hp = record.MaxHp;
        // A lift or a piece of armor is of use while it is still being built.
        if (design.IsSingleGrid) record.RoomStatus = RoomStatus.Normal;
        record.constructing = record.RoomStatus is RoomStatus.Building or RoomStatus.Upgrading && design.ConstructionTime > 0;
        room.PlaceOnCells();
        Grid[,] cells = ship.gridMap!.grid;
        // On its floor: the second row, where there is one.
        if (room is TeleportRoomEntity teleport)
            teleport.teleportGrid = cells[record.Column + design.Columns / 2, record.Row + Math.Min(1, design.Rows - 1)];
        ship.roomEntities.Add(room);
        room.ArrangeModules();
    }

    private static StationEntity? Station(OvBattle battle, ShipBattleEntity defender)
    {
        if (!battle.HasStation) return null;
        StationEntity station = new()
        {
            shipEntity = defender,
            stationShipDesign = Lookups.Current.Find<ShipDesign>(battle.StationShipDesignId),
            stationRoomDesigns = battle.StationRoomDesigns ?? [],
        };
        station.InitializeRooms();
        return station;
    }
}
