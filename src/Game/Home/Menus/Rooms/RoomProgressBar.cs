namespace Orvane.Game.Home.Menus.Rooms;

/// <summary>How far a room has come with what it builds.</summary>
public sealed class RoomProgressBar : Component;
