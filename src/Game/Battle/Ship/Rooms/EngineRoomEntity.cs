namespace Orvane.Game.Battle.Ship.Rooms;

/// <summary>Lets the ship evade.</summary>
public sealed class EngineRoomEntity : RoomBattleEntity;
