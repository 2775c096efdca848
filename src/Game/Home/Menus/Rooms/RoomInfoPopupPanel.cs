using Orvane.Game.Home.Rooms;

namespace Orvane.Game.Home.Menus.Rooms;

/// <summary>What a room is and does, also one that the player doesn't own.</summary>
public sealed class RoomInfoPopupPanel : MenuPanel<RoomDesign>
{
    private SceneObject roomContainer = null!, roomWeaponInfoButton = null!;
    private Text roomNameText = null!, roomDescriptionText = null!, weaponInfoText = null!;
    private ScrollList statsContentList = null!;
    private bool showWeaponStats;

    protected override RoomDesign Sample => RoomManager.Instance.roomDesignList.Find(static design => design.MissileDesign != null)!;

    public override void ShowMenu()
    {
        UpdateRoomInfo(Subject);
        base.ShowMenu();
    }

    public void UpdateRoomInfo(RoomDesign roomDesign, Skin? skin = null, string hint = "")
    {
        roomNameText.Value = roomDesign.RoomName;
        roomDescriptionText.Value = $"{roomDesign.RoomDescription} {hint}".TrimEnd();
        RoomManager.Instance.CreateRoomTemplate(roomDesign, My.Ship, ghostRoom: false, skin, isUI: true)
            .PlaceIn(roomContainer);
        roomWeaponInfoButton.Active = roomDesign.CraftDesign != null || roomDesign.MissileDesign != null;
        ShowStats();
    }

    /// <summary>Turns between the room and its weapon.</summary>
    public void ToggleWeaponInfoClicked()
    {
        showWeaponStats = !showWeaponStats;
        weaponInfoText.Value = (showWeaponStats ? "Room" : "Weapon").Translate();
        ShowStats();
    }

    private void ShowStats() => statsContentList.Show(RoomStats.DescribeCard(Subject,
        RoomManager.Instance.GetMaxLevelRoomDesign(Subject.RootRoomDesignId) ?? Subject, showWeaponStats));
}
