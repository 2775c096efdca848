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

    /// <summary>What battles have left behind is in stock before anything is ordered.</summary>
    public void ShowAmmoCraftingMenu()
    {
        foreach (RoomMainEntity room in Home?.playerShipEntity?.roomEntities.OfType<RoomMainEntity>() ?? [])
            if (room.Pickup is SalvageItemMainEntity salvage) salvage.CollectResources();
        OpenForRoom(static room => AmmoCraftingMenuPanel.Open(room));
    }

    private void OpenForRoom(Action<RoomMainEntity> open)
    {
        if (Display.selectedRoom is not { } room) return;
        open(room);
        Display.Deselect(Display.selectedObject);
    }
}
