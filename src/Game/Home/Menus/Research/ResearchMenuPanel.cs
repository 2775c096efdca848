namespace Orvane.Game.Home.Menus.Research;

/// <summary>The laboratory, which is set before the menu is shown.</summary>
public sealed class ResearchMenuPanel : MenuPanel
{
    public RoomMainEntity? selectedRoom;
}
