using Orvane.Game.Battle.Ship;
using Orvane.Game.Battle.Ship.Rooms;
using Orvane.Game.Entities;
using Orvane.Game.Entities.Crew;

namespace Orvane.Game.Battle.Simulation;

/// <summary>All that takes part, and how a frame goes through it.</summary>
public sealed partial class BattleFrameController
{
    /// <summary>Kind by kind, in the order in which they are stepped. The order inside each list is part of the battle's result.</summary>
    public readonly List<GameEntity> shipObjects = [], roomObjects = [], characterObjects = [], liftObjects = [], otherObjects = [],
        craftObjects = new(16), missileObjects = new(64);

    [NoSync] private readonly Dictionary<int, RoomBattleEntity> allRoomEntities = [];

    internal readonly MissileStore missiles = new();
    internal readonly CraftStore crafts = new();

    /// <summary>Where each of these lists is being stepped. Whoever leaves one takes a step off it.</summary>
    [NoSync] private int characterIterator, otherIterator, craftIterator, missileIterator;

    /// <summary>What is being stepped, for the report of an error.</summary>
    [NoSync] private GameEntity? stepping;

    /// <summary>The space around the ships strikes in this frame.</summary>
    [NoSync] private bool hazardStrikes;

    private List<GameEntity>[] ObjectLists =>
        [shipObjects, roomObjects, characterObjects, liftObjects, otherObjects, craftObjects, missileObjects];

    /// <summary>The room with that id on either ship.</summary>
    public RoomBattleEntity? FindRoomEntityByRoomId(int roomId) => allRoomEntities.GetValueOrDefault(roomId);

    /// <summary>Lets an entity take part.</summary>
    public static void AddBattleObject(GameEntity entity, List<GameEntity> list)
    {
        entity.IsManualItem = false;
        entity.IsManualPower = false;
        entity.IsManualTargeting = false;
        entity.InBattle = true;
        list.Add(entity);
    }

    /// <summary>The entity is not stepped any more, whoever is being stepped now.</summary>
    public void RemoveFromSceneObjectRegister(GameEntity entity)
    {
        // The step back is the same whatever the entity's place: whoever is being stepped may have a second turn. Battles that are
        // stored count on it.
        if (otherObjects.Remove(entity)) otherIterator--;
        if (missileObjects.Remove(entity)) missileIterator--;
        if (craftObjects.Remove(entity)) craftIterator--;
    }

    public void ClearAllBattleObjects()
    {
        foreach (List<GameEntity> list in ObjectLists) list.Clear();
        allRoomEntities.Clear();
        missiles.Clear();
        crafts.Clear();
    }

    private void InitializeRunningObjects()
    {
        ClearAllBattleObjects();
        foreach (ShipBattleEntity ship in (ReadOnlySpan<ShipBattleEntity>)[attackingShipEntity!, defendingShipEntity!])
        {
            AddBattleObject(ship, shipObjects);
            ship.SortRooms();
            foreach (RoomBattleEntity room in ship.roomEntities)
            {
                if (room.Room is not { } record || record.RoomStatus == RoomStatus.Inventory) continue;
                AddBattleObject(room, roomObjects);
                allRoomEntities.Add(record.RoomId, room);
            }
            foreach (CharacterEntity member in ship.characterEntities)
                if (member.Character is { RoomId: not 0 }) AddBattleObject(member, characterObjects);
            foreach (LiftBattleEntity lift in ship.battleLifts) AddBattleObject(lift, liftObjects);
        }
        if (supportStationShipEntity != null) AddBattleObject(supportStationShipEntity, otherObjects);
    }

    private void UpdateAllBattleObjectsFrames()
    {
        hazardStrikes = Rules.HazardCategory == HazardCategory.Initial
            ? currentFrame == 1 : HazardIntervalFrames != 0 && currentFrame % HazardIntervalFrames == 0;
        UpdateBattleObjectsFrames(shipObjects);
        UpdateBattleObjectsFrames(roomObjects);
        UpdateBattleObjectsFrames(characterObjects, ref characterIterator);
        UpdateBattleObjectsFrames(liftObjects);
        UpdateBattleObjectsFrames(otherObjects, ref otherIterator);
        UpdateBattleObjectsFrames(craftObjects, ref craftIterator);
        UpdateBattleObjectsFrames(missileObjects, ref missileIterator);
        stepping = null;
    }

    private void UpdateBattleObjectsFrames(List<GameEntity> list)
    {
        for (int i = 0; i < list.Count; i++) UpdateBattleObject(list[i]);
    }

    /// <summary>What joins while the list is stepped has its turn in the same frame.</summary>
    private void UpdateBattleObjectsFrames(List<GameEntity> list, ref int iterator)
    {
        for (iterator = 0; iterator < list.Count; iterator++) UpdateBattleObject(list[iterator]);
    }

    private void UpdateBattleObject(GameEntity entity)
    {
        stepping = entity;
        if (hazardStrikes) entity.ApplyHazard(CurrentBattle!);
        entity.PassiveStatusCheck();
        // Asked before the timers: who is freed by them starts in the next frame.
        bool stands = entity.IsDisabled || entity.IsPaused;
        entity.RunTimers();
        if (stands) entity.RunCommands();
        else entity.RunNextFrame();
    }
}
