namespace Orvane.Game.Home.Rooms;

/// <summary>What a room is, what it would become, and how far both could still go.</summary>
internal sealed record RoomComparison(RoomDesign Current, RoomDesign Next)
{
    public RoomDesign TopCurrent { get; } = RoomManager.Instance.GetMaxLevelRoomDesignRecursively(Current);
    public RoomDesign TopNext { get; } = RoomManager.Instance.GetMaxLevelRoomDesignRecursively(Next);
    public RoomDesign Root { get; } = RoomManager.Instance.GetRoomDesignById(Next.RootRoomDesignId) ?? Next;
}
