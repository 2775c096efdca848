using Orvane.Game.Home.Rooms;
using Orvane.Game.Home.Scene.Building;
using Orvane.Model.Rules.Deeds;
using Orvane.Model.Rules.Ships;

namespace Orvane.Game.Store.Shop;

/// <summary>The card of the chosen entry: a picture, a few words, and the values of the room or of its weapon.</summary>
public sealed partial class RoomShopMenuPanel
{
    private SceneObject roomsSubMenuSelectedRoomContainer = null!, roomsSubMenuBuildTimePanel = null!,
        roomsSubMenuSelectedRoomWeaponInfoButton = null!;
    private Text roomsSubMenuSelectedRoomNameText = null!, roomsSubMenuSelectedRoomDescriptionText = null!,
        roomsSubMenuBuildTimeText = null!, weaponInfoText = null!,
        warningText = null!;
    private ScrollList statsContentList = null!;
    private RoomComparison shown = null!;
    private bool showWeaponStats;

    /// <summary>Turns between the values of the room and those of its weapon.</summary>
    public void ToggleWeaponInfoClicked() => ShowStats(!showWeaponStats);

    /// <summary>Shows a new room as it is.</summary>
    public void UpdateRoomSelectionBuild(RoomDesign design)
    {
        currentSelectedRoomDesign = design;
        ShowRoom(new(design, design), null, design.ConstructionTime);
    }

    /// <summary>Shows what a room would become, beside what it is.</summary>
    public void UpdateRoomSelectionUpgrade(RoomDesign current, RoomDesign goal, Skin? skin)
    {
        currentSelectedRoomDesign = current;
        currentUpgradeRoomDesign = goal;
        int seconds = RoomWorks.IsSwitch(current, goal) ? Math.Min(goal.ConstructionTime, OvRoom.ROOM_SWITCH_TIME) : goal.ConstructionTime;
        ShowRoom(new(current, goal), skin, seconds);
    }

    private void ShowRoom(RoomComparison upgrade, Skin? skin, int seconds)
    {
        RoomDesign design = upgrade.Next;
        shown = upgrade;
        RoomManager.Instance.CreateRoomTemplate(design, My.Ship, ghostRoom: false, skin, isUI: true)
            .PlaceIn(roomsSubMenuSelectedRoomContainer);
        roomsSubMenuSelectedRoomNameText.Value = design.RoomName;
        roomsSubMenuSelectedRoomDescriptionText.Value = design.RoomDescription;
        roomsSubMenuBuildTimePanel.Active = seconds > 0;
        roomsSubMenuBuildTimeText.Value = SharedManager.Instance.ConvertTimeToString(seconds);
        bool isWeapon = design.CraftDesign != null || design.MissileDesign != null;
        roomsSubMenuSelectedRoomWeaponInfoButton.Active = isWeapon;
        ShowStats(showWeaponStats && isWeapon);
        warningText.Value = WhyInVain(upgrade);
    }

    /// <summary>What a captain would only find out once it is paid.</summary>
    private string WhyInVain(RoomComparison upgrade)
    {
        // A larger ship has other places and more power.
        if (!CanBuy || chosen is { IsReached: false }) return "";
        if (!upgrading && RoomSites.BestFor(My.Ship, upgrade.Next) == null) return Builders.WhyNowhere(upgrade.Next);
        // It helps from afar, without the ship's power.
        if (upgrade.Next.RoomType == RoomType.StationMissile) return "";
        if (upgrade.Next.PowerWanted > 0 && !PowerOrder.LeavesAny(My.Ship, chosen?.From))
            return (My.Purse.IsOfFleet ? "Begins battles without power."
                : "Begins battles without power. You can give it some.").Translate();
        int wanted = upgrade.Next.PowerWanted - (upgrading ? upgrade.Current.PowerWanted : 0);
        int left = My.Ship.PowerLeft;
        return wanted > left ? "Wants {0} power, your ship has {1} left.".Translate(wanted, left)
            : My.Purse.IsOfFleet && upgrade.Next.RoomType == RoomType.Bridge
                ? "A starbase never escapes. Its raiders do so less often.".Translate() : "";
    }

    private void ShowStats(bool ofWeapon)
    {
        showWeaponStats = ofWeapon;
        weaponInfoText.Value = (ofWeapon ? "Room" : "Weapon").Translate();
        statsContentList.Show(RoomStats.Describe(shown, ofWeapon));
    }
}
