using Orvane.Game.Entities.Rooms.Home;
using Orvane.Game.Home.Menus.Ammo;
using Orvane.Game.Home.Menus.Research;
using Orvane.Game.Home.Menus.Rooms;

namespace Orvane.Game.Home.Scene.Hud;

/// <summary>The menus of the chosen room.</summary>
public sealed partial class HomeMenus
{
    public void OpenRoomProfileMenu() => OpenForRoom(static room => RoomMenuPanel.Open(room));

    public void ShowResearchMenu() => OpenForRoom(static room => ResearchMenuPanel.Open(room));

    public void ShowAmmoCraftingMenu() => OpenForRoom(static room => AmmoCraftingMenuPanel.Open(room));

    private void OpenForRoom(Action<RoomMainEntity> open)
    {
        if (MainSceneUIManager.selectedRoom is not { } room) return;
        open(room);
        Display.Deselect(Display.selectedObject);
    }
}
