namespace Orvane.Game.Entities.Rooms;

/// <summary>A room of a ship.</summary>
public class RoomEntity : GameEntity;
