namespace Orvane.Game.Battle.Ship.Rooms;

/// <summary>Speeds up the rooms beside it.</summary>
public sealed class BoosterRoomEntity : RoomBattleEntity;
