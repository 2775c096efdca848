namespace Orvane.Game.Battle.Ship.Rooms;

/// <summary>Sends crew to the other ship.</summary>
public sealed class TeleportRoomEntity : ReloadRoomEntity
{
    /// <summary>Where they stand before they go and after they come.</summary>
    public Grid? teleportGrid;
}
