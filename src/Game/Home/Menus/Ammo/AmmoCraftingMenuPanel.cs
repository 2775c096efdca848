namespace Orvane.Game.Home.Menus.Ammo;

/// <summary>What a room makes, and what it makes next. The room is set before the menu is shown.</summary>
public sealed class AmmoCraftingMenuPanel : MenuPanel
{
    public RoomMainEntity? selectedRoom;
}
