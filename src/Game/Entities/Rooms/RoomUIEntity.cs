namespace Orvane.Game.Entities.Rooms;

/// <summary>A stored room as a card of the inventory.</summary>
public sealed class RoomUIEntity : RoomEntity;
