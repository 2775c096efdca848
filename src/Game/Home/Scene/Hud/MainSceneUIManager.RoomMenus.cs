namespace Orvane.Game.Home.Scene.Hud;

/// <summary>The menus of the chosen room.</summary>
public partial class MainSceneUIManager
{
    public void OpenRoomProfileMenu() => ShowForRoom<RoomMenuPanel>("RoomMenuPanel", static (panel, room) => panel.selectedRoomEntity = room);
    public void ShowResearchMenu() => ShowForRoom<ResearchMenuPanel>("ResearchMenuPanel", static (panel, room) => panel.selectedRoom = room);
    public void ShowAmmoCraftingMenu() => ShowForRoom<AmmoCraftingMenuPanel>("AmmoCraftingMenuPanel", static (panel, room) => panel.selectedRoom = room);

    private void ShowForRoom<T>(string template, Action<T, RoomMainEntity> fill) where T : MenuPanel
    {
        if (selectedRoom is not { } room) return;
        ShowFilled<T>(template, panel => fill(panel, room));
        Deselect(selectedObject);
    }
}
