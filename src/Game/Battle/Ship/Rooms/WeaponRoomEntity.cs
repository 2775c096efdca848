namespace Orvane.Game.Battle.Ship.Rooms;

/// <summary>A room that shoots.</summary>
public class WeaponRoomEntity : RoomBattleEntity;
