namespace Orvane.Game.Battle.Ship.Rooms;

/// <summary>Sends crew to the other ship.</summary>
public sealed class TeleportRoomEntity : ReloadRoomEntity;
