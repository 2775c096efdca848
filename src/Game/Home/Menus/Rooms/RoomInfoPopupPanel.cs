namespace Orvane.Game.Home.Menus.Rooms;

/// <summary>What a room is and does, also one that the player doesn't own.</summary>
public sealed class RoomInfoPopupPanel : MenuPanel;
