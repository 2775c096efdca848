namespace Orvane.Game.Entities.Rooms.Home;

/// <summary>A room of the player's own ship: it builds, produces and has something to collect.</summary>
public class RoomMainEntity : RoomEntity;
