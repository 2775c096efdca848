namespace Orvane.Game.Battle.Ship.Rooms;

/// <summary>Makes an enemy room attack this one.</summary>
public sealed class HackerRoomEntity : WeaponRoomEntity;
