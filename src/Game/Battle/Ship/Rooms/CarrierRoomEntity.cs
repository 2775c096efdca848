namespace Orvane.Game.Battle.Ship.Rooms;

/// <summary>Launches crafts.</summary>
public sealed class CarrierRoomEntity : WeaponRoomEntity;
