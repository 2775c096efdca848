namespace Orvane.Game.Home.Rooms;

/// <summary>All rooms that can be built, and what the player does with the rooms of their ship.</summary>
public sealed partial class RoomManager : DesignManager<RoomManager>;
