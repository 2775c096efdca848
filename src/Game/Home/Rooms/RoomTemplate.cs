namespace Orvane.Game.Home.Rooms;

/// <summary>A room as it is shown in a menu or carried by the pointer, built from its design alone.</summary>
public sealed class RoomTemplate;
