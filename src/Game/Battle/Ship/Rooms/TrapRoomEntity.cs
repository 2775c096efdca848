namespace Orvane.Game.Battle.Ship.Rooms;

/// <summary>Harms the enemy crew in it.</summary>
public sealed class TrapRoomEntity : ReloadRoomEntity;
