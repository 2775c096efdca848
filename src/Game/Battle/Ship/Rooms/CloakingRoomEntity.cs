namespace Orvane.Game.Battle.Ship.Rooms;

/// <summary>Hides the ship.</summary>
public sealed class CloakingRoomEntity : ReloadRoomEntity;
