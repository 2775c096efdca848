namespace Orvane.Game.Battle.Ship.Rooms;

/// <summary>Fills the shield.</summary>
public sealed class ShieldRoomEntity : ReloadRoomEntity;
