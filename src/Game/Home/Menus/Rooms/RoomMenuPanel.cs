namespace Orvane.Game.Home.Menus.Rooms;

/// <summary>A room of the player's ship: its values, skins and upgrades.</summary>
public sealed class RoomMenuPanel : MenuPanel;
