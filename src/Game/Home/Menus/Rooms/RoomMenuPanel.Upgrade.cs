using Orvane.Game.Home.Rooms;
using Orvane.Game.Store.Shop;
using Orvane.Game.Tutorial.Guide;
using Orvane.Model.Rules.Ships;

namespace Orvane.Game.Home.Menus.Rooms;

/// <summary>The way to what the room can become. The shop lists and sells it.</summary>
public sealed partial class RoomMenuPanel
{
    public Button roomMenuUpgradeRoomButton = null!;
    public Text roomMenuUpgradeRoomText = null!;

    private bool upgrading;

    public void UpgradeRoom()
    {
        roomMenuUpgradeRoomButton.Interactable = false;
        upgrading = true;
        if (Subject.Room is { } room) RoomShopMenuPanel.Open(room);
    }

    public override void OnMenuPanelFocus(bool isFocused)
    {
        if (!isFocused || !upgrading) return;
        roomMenuUpgradeRoomButton.Interactable = true;
        upgrading = false;
    }

    private void OfferUpgrade(RoomDesign design)
    {
        List<RoomDesign> goals = RoomManager.Instance.roomDesignList.FindAll(goal => goal.RequirementsMet
            && (RoomWorks.IsUpgrade(design, goal) || RoomWorks.IsSwitch(design, goal)));
        bool isReached = goals.Exists(static goal => RoomWorks.IsReached(goal, My.Ship));
        roomMenuUpgradeRoomButton.Object.Active = My.Place.Facilities.Improves;
        roomMenuUpgradeRoomButton.Interactable = isReached;
        roomMenuUpgradeRoomText.Value = (goals.Count == 0 ? "Max Level".Translate()
            : isReached ? "Upgrade".Translate()
            : $"{"Upgrade Ship".Translate()} ({"Lv.{0}".Translate(goals.Min(static goal => goal.MinShipLevel))})").ToUpperInvariant();
    }

    private void GuideToUpgrade(RoomDesign design)
    {
        if (GuideController.Instance.IsAbout(design.RoomDesignId))
            roomMenuUpgradeRoomButton.Object.GetOrAdd<GuideObject>().GuideEvent = GuideEvent.ProfileUpgradeButtonClicked;
    }
}
