using Orvane.Game.Home.Rooms;

namespace Orvane.Game.Home.Menus.Rooms;

/// <summary>The list of the room's values, or of those of what it shoots or sends out.</summary>
public sealed partial class RoomMenuPanel
{
    public Button roomStatsHeaderTab = null!, ammoStatsHeaderTab = null!;
    public ScrollList statsContentList = null!;

    private bool showWeaponStats;

    public void ToggleRoomStatsClicked(bool showAmmoStats)
    {
        showWeaponStats = showAmmoStats;
        UpdateRoomStatsList();
    }

    public void UpdateRoomStatsList()
    {
        if (Subject.Room?.RoomDesign is not { } design) return;
        ammoStatsHeaderTab.Object.Active = design.MissileDesign != null || design.CraftDesign != null;
        roomStatsHeaderTab.Interactable = showWeaponStats;
        ammoStatsHeaderTab.Interactable = !showWeaponStats;
        statsContentList.Show(RoomStats.Describe(design, RoomManager.Instance.GetMaxLevelRoomDesignRecursively(design), showWeaponStats));
    }
}
