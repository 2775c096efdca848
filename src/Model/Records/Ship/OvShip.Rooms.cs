using Orvane.Model.Designs.Rooms;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Records.Ship;

/// <summary>Questions about the ship's rooms.</summary>
public partial class OvShip
{
    public int TotalRoomsUnderConstruction => CountRooms(room => room.RoomStatus is RoomStatus.Building or RoomStatus.Upgrading);
    public int TotalFunctioningReactors => CountRooms(room => room.RoomType == RoomType.Reactor && room.IsWorking);

    /// <summary>The rooms that stand on the ship, without those in the store.</summary>
    public IEnumerable<OvRoom> PlacedRooms =>
        Rooms.Where(static room => room is { RoomStatus: not RoomStatus.Inventory, RoomDesign: not null });

    public OvRoom? GetRoomByRoomId(int roomId) => Array.Find(Rooms, room => room.RoomId == roomId);
    public bool HasRoom(int roomId) => GetRoomByRoomId(roomId) != null;

    /// <summary>True when the ship has a room of that type that works.</summary>
    public bool HasRoomOfType(RoomType type) => Array.Exists(Rooms, room => room.RoomType == type && room.IsWorking);

    /// <summary>Counts the rooms of a line, from that level on.</summary>
    public int CountRoomsByRootRoomDesignAndLevel(int rootRoomDesignId, int level, bool includeInventory) => CountRooms(room =>
        room.RoomDesign?.RootRoomDesignId == rootRoomDesignId && room.Level >= level
        && (includeInventory || room.RoomStatus != RoomStatus.Inventory));

    public int GetTotalRoomsWithRootRoomDesignId(int rootRoomDesignId) =>
        CountRooms(room => room.RoomDesign?.RootRoomDesignId == rootRoomDesignId);

    /// <summary>Stored rooms that look the same are one pile.</summary>
    public int GetNumberOfRoomsOfSameDesignInInventory(int roomDesignId, int skinId) =>
        CountRooms(room => room.RoomStatus == RoomStatus.Inventory && room.RoomDesignId == roomDesignId && room.CurrentSkinId == skinId);

    /// <summary>What the rooms that a question is about hold together.</summary>
    protected int CapacityOf(Func<OvRoom, RoomDesign, bool> counts)
    {
        int sum = 0;
        foreach (OvRoom room in Rooms)
            if (room.RoomDesign is { } design && counts(room, design)) sum += design.Capacity;
        return sum;
    }

    /// <summary>Some are asked for in every other frame.</summary>
    private int CountRooms(Predicate<OvRoom> isMeant)
    {
        int count = 0;
        foreach (OvRoom room in Rooms) if (isMeant(room)) count++;
        return count;
    }
}
