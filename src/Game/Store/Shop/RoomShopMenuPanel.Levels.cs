using Orvane.Game.Home.Rooms;

namespace Orvane.Game.Store.Shop;

/// <summary>Developers build a room at any level.</summary>
public sealed partial class RoomShopMenuPanel
{
    public Button roomLevelButton = null!;
    public Text roomLevelButtonText = null!;
    public DropdownMenu roomLevelDropdownPanel = null!;

    private int currentSelectedRoomLevel = 1, levels;

    public void ShowDropdownMenu() =>
        roomLevelDropdownPanel.OpenPanel(roomLevelButton.Box.WorldPosition, roomLevelButton.Box.Rect, currentSelectedRoomLevel - 1, -5);

    public void RoomLevelDropdownCellClicked(int index)
    {
        SoundManager.Click();
        TakeLevel(index + 1);
        roomLevelDropdownPanel.SetCurrentIndex(index);
        RecreateDropdownMenu(chosen!.Design);
        UpdateRoomSelectionBuild(RoomManager.Instance.GetRoomDesignOfLevelInSameTechtree(chosen.Design, currentSelectedRoomLevel));
    }

    /// <summary>Offers the levels of a room, where there is a choice.</summary>
    public void RecreateDropdownMenu(RoomDesign roomDesign)
    {
        levels = RoomManager.Instance.GetHighestLevelForRoomInCurrentTechtree(roomDesign);
        roomLevelButton.Object.Active = levels > 1;
        roomLevelDropdownPanel.HideControlPanel();
    }

    protected override void Awake()
    {
        base.Awake();
        roomLevelButton.Object.Active = false;
        roomLevelDropdownPanel.numberOfCellsDelegate = () => levels;
        roomLevelDropdownPanel.titleAtIndexDelegate = static index => NameOf(index + 1);
        roomLevelDropdownPanel.cellClickedDelegate += RoomLevelDropdownCellClicked;
    }

    /// <summary>Begins with the first one.</summary>
    private RoomDesign OfferLevels(RoomDesign design)
    {
        TakeLevel(1);
        RecreateDropdownMenu(design);
        return design;
    }

    private void TakeLevel(int level)
    {
        currentSelectedRoomLevel = level;
        roomLevelButtonText.Value = NameOf(level);
    }

    private static string NameOf(int level) => "Lv.{0}".Translate(level);
}
