namespace Orvane.Game.Battle.Ship.Rooms;

/// <summary>A room that charges and then acts.</summary>
public class ReloadRoomEntity : RoomBattleEntity;
