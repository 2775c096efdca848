namespace Orvane.Game.Battle.Ship.Rooms;

/// <summary>A room in a battle.</summary>
public partial class RoomBattleEntity : RoomEntity;
