namespace Orvane.Game.Battle.Ship.Rooms;

/// <summary>Finds a cloaked ship.</summary>
public sealed class RadarRoomEntity : ReloadRoomEntity;
