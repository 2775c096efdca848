namespace Orvane.Game.Battle.Ship.Rooms;

/// <summary>Heals the crew in it.</summary>
public sealed class MedicalRoomEntity : ReloadRoomEntity;
