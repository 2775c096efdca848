namespace Orvane.Game.Home.Menus.Rooms;

/// <summary>A room of the player's ship, which is set before the menu is shown: its values, skins and upgrades.</summary>
public sealed class RoomMenuPanel : MenuPanel
{
    public RoomEntity? selectedRoomEntity;

    /// <summary>Turns to the page with the skins.</summary>
    public void OpenSkinsPanel() => Pending.Note();
}
