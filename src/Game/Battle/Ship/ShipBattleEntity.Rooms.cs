using Orvane.Game.Battle.Ship.Rooms;
using Orvane.Game.Battle.Ship.Rooms.Systems;

namespace Orvane.Game.Battle.Ship;

/// <summary>The ship's rooms, as the battle asks for them in every frame.</summary>
public sealed partial class ShipBattleEntity
{
    /// <summary>By type, each list in the order of the rooms' ids. All rooms stand under RoomType.None.</summary>
    [NoSync] private readonly List<RoomBattleEntity>[] roomsByType =
        [.. Enum.GetValues<RoomType>().Select(_ => new List<RoomBattleEntity>())];

    [NoSync] private readonly List<RoomBattleEntity> roomsWithHp = [];
    [Sync] private List<RoomBattleEntity>? roomEntitiesByTypeNone;

    /// <summary>What conditions have asked for. Each is asked in nearly every frame.</summary>
    [NoSync] private readonly Dictionary<ConditionTypeDesign, MeantRooms> meantRooms = [];

    /// <summary>How often the hit points of any room have been set.</summary>
    [NoSync] internal int RoomHpChanges { get; set; }

    /// <summary>The rooms that want power, by id.</summary>
    [NoSync] public List<RoomBattleEntity> battleRooms = [];

    /// <summary>The cars of its lifts.</summary>
    [NoSync] public List<LiftBattleEntity> battleLifts = [];

    /// <summary>Rooms that can be damaged, also those that are destroyed. Don't change the list.</summary>
    public List<RoomBattleEntity> RoomEntitiesWithHp => roomsWithHp;

    /// <summary>Every room of a type, of None all of them, stored and destroyed ones included. Don't change the list.</summary>
    public List<RoomBattleEntity> RoomsOfType(RoomType type) => roomsByType[(int)type];

    /// <summary>The rooms that a condition looks at.</summary>
    internal MeantRooms RoomsMeantBy(ConditionTypeDesign condition, bool includeNoHp)
    {
        if (!meantRooms.TryGetValue(condition, out MeantRooms? rooms)) meantRooms[condition] = rooms = FindMeant(condition, includeNoHp);
        return rooms;
    }

    /// <summary>
    /// For the conditions of orders. Whoever first asks for rooms of any type decides for the
    /// whole battle whether those that can't be damaged are among them; stored battles count on it.
    /// </summary>
    public List<RoomBattleEntity> GetRoomEntitiesByType(RoomType type, bool includeNoHp) =>
        type != RoomType.None ? RoomsOfType(type) : roomEntitiesByTypeNone ??= includeNoHp ? RoomsOfType(type) : roomsWithHp;

    private MeantRooms FindMeant(ConditionTypeDesign condition, bool includeNoHp)
    {
        List<RoomBattleEntity> rooms = GetRoomEntitiesByType(condition.RoomType, includeNoHp);
        return new(condition.RoomCategory == CategoryType.None ? rooms
            : rooms.FindAll(room => room.RoomDesign.IsMeantBy(condition.RoomCategory, condition.RoomType)));
    }

    /// <summary>How fast enemy crew walks aboard, as a factor.</summary>
    [Sync] public double EnemyMoveSpeedModifier { get; set; }

    /// <summary>Sorts the rooms by id. Their order decides much in a battle.</summary>
    internal void SortRooms() => roomEntities.Sort(static (one, other) => one.Id.CompareTo(other.Id));

    /// <summary>One after the other: a room that is prepared after a reactor finds its power.</summary>
    private void SetBattleRooms()
    {
        battleRooms.Clear();
        roomsWithHp.Clear();
        meantRooms.Clear();
        foreach (List<RoomBattleEntity> rooms in roomsByType) rooms.Clear();
        SortRooms();
        foreach (RoomBattleEntity room in roomEntities)
        {
            if (room.Room is not { RoomDesign: { } design } record) continue;
            room.CountTotalArmorBuff(out int armor, out int fireResistance);
            record.defenceEnhance = armor;
            record.fireResistance = fireResistance;
            if (record.RoomStatus == RoomStatus.Normal
                && design is { RoomType: not RoomType.Reactor } and ({ MaxPowerGenerated: > 0 } or { MaxSystemPower: > 0 })
                && design.HasFlag(RoomFlags.RequirePower))
            {
                room.AssignPower(0);
                battleRooms.Add(room);
            }
            RoomsOfType(design.RoomType).Add(room);
            if (design.RoomType != RoomType.None) RoomsOfType(RoomType.None).Add(room);
            if (record.MaxHp > 0) roomsWithHp.Add(room);
            room.PrepareForBattle();
        }
    }

    public void RecalculateEnemyMoveSpeedModifier()
    {
        double sum = 0;
        foreach (RoomBattleEntity room in RoomsOfType(RoomType.Debuffer))
            if (room is DebufferRoomEntity { Room.RoomStatus: RoomStatus.Normal, RoomDesign.RoomVariantType: 0 } debuffer)
                sum += debuffer.DebuffValue;
        EnemyMoveSpeedModifier = (100 - sum) / 100;
    }
}
