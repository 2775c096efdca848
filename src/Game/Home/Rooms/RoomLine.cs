namespace Orvane.Game.Home.Rooms;

/// <summary>A room, the top level that it is measured by, and where its line began.</summary>
internal sealed record RoomLine(RoomDesign Room, RoomDesign Top)
{
    public RoomDesign Root { get; } = RoomManager.Instance.GetRoomDesignById(Room.RootRoomDesignId) ?? Room;
}
