using System.Globalization;

namespace Orvane.Game.Home.Scene.Inventory;

/// <summary>The bar with stored crew, rooms and items: what is in it.</summary>
public sealed partial class InventoryBar
{
    private const string NoItems = "There are no available items matching the current filter.",
        NoRooms = "There are no available rooms matching the current filter.",
        NoGuests = "There are no donated crews currently available in this Fleet.";

    /// <summary>The tabs that open the lists.</summary>
    public SceneObject inventoryButtonsFrame = null!;

    public SceneObject characterInventoryButton = null!, roomInventoryButton = null!, equipmentInventoryButton = null!;

    /// <summary>Where things fly that come into the inventory.</summary>
    public SceneObject characterInventoryIcon = null!, roomInventoryIcon = null!, equipmentInventoryIcon = null!;

    /// <summary>How many serve the player, and may; null in the league, where nobody is hired.</summary>
    public Text? characterInventoryCrewLimitText;

    private SceneObject? crewLimit;
    private SceneObject boardersIcon = null!;
    private Text boardersText = null!;

    private List<OvMainItem> activeInventoryItems = [];
    private List<StoredRooms> activeInventoryRooms = [];

    public SortType CrewSort => (SortType)characterInventoryButtonsPanel.Index;

    /// <summary>How many who wait here could come aboard at once: there is a bunk for each.</summary>
    public static int Boarders
    {
        get
        {
            if (My.Place.Berths.AreLent) return 0;
            int waiting = 0;
            foreach (OvCharacter member in My.Ship.Characters)
                if (IsStored(member) && member.IsFree) waiting++;
            return Math.Clamp(My.Ship.CrewCapacity - My.Ship.TotalOwnedCrewOnShip, 0, waiting);
        }
    }

    /// <summary>What is to be touched for that.</summary>
    public SceneObject WayAboard =>
        inventoryCharacterScroller.Object.Active ? inventoryCharacterScroller.Object : characterInventoryButton;

    private static IEnumerable<OvCharacter> StoredCrew => My.Ship.Characters.Where(IsStored);

    /// <summary>Pieces of something are only listed where they can be put together.</summary>
    private static IEnumerable<OvMainItem> StoredItems =>
        My.Ship.ItemsBelongingToShip.OfType<OvMainItem>().Where(static item => item is { Quantity: > 0, ItemDesign.IsInLocker: true }
            && (My.Place.Facilities.Improves || item.ItemDesign.ItemType == ItemType.Equipment));

    protected override void Start()
    {
        // Of guests there can be any number.
        Show(crewLimit, !My.Place.Berths.AreLent);
        FollowStore(MarkOfItems, itemInventoryButtonsPanel, FilterInventoryItems);
        FollowStore(MarkOfCrew, characterInventoryButtonsPanel, SortCrewList);
        FollowStore(MarkOfRooms, roomInventoryButtonsPanel, FilterInventoryRooms);
        Follow(static () => Boarders, count =>
        {
            boardersIcon.Active = count > 0;
            boardersText.Value = count.ToWholeString();
        }, 1);
    }

    private void FilterInventoryItems()
    {
        ItemFilter filter = (ItemFilter)itemInventoryButtonsPanel.Index;
        activeInventoryItems = InventorySorting.SortInventoryItems(
            StoredItems.Where(item => InventorySorting.Shows(filter, item.ItemDesign)),
            itemInventoryButtonsPanel.IsDescending);
        inventoryEquipmentScroller.Show(activeInventoryItems);
        DisplayInventoryNotice();
        FullInventoryController.instance?.UpdateFullScreenInventory(activeInventoryItems);
    }

    private void FilterInventoryRooms()
    {
        RoomFilter filter = (RoomFilter)roomInventoryButtonsPanel.Index;
        activeInventoryRooms = InventorySorting.SortInventoryRooms(StoredRooms.Of(My.Ship)
            .Where(rooms => InventorySorting.Shows(filter, rooms.Design)), roomInventoryButtonsPanel.IsDescending);
        inventoryRoomScroller.Show(activeInventoryRooms, sizeOf: static rooms => rooms.CardSize);
        DisplayInventoryNotice();
    }

    private void SortCrewList()
    {
        inventoryCharacterScroller.Show(StoredCrew.Order(InventorySorting.OfCrew(CrewSort, characterInventoryButtonsPanel.IsDescending)));
        DisplayInventoryNotice();
    }

    /// <summary>Lists the store anew when it has changed, but waits for what still flies into the bar.</summary>
    private void FollowStore(Func<int> mark, InventoryChoice choice, Action update)
    {
        (int, int, bool) shown = default;
        Follow(() => blockRaycastLayerForInventory.Active ? shown : shown = (mark(), choice.Index, choice.IsDescending), _ =>
        {
            update();
            ShowTabs();
        });
    }

    private static bool IsStored(OvCharacter member) => member.RoomId == 0
        && (member.OwnerShipId == My.Ship.ShipId || My.Place.Berths.AreLent && !member.DeploymentExpired);

    /// <summary>The lists are long and looked at in each frame, so all that their cards tell is one number.</summary>
    private static int MarkOfItems()
    {
        HashCode mark = new();
        foreach (OvItem item in My.Ship.Items) mark.Add((item.ItemId, item.Quantity, item.IsNewThisSession));
        foreach (OvRoom room in My.Ship.Rooms)
            foreach (OvItem module in room.ModuleItems) mark.Add(module.ItemId);
        foreach (OvCharacter member in My.Ship.Characters)
            foreach (OvItem worn in member.EquippedItems) mark.Add(worn.ItemId);
        foreach (OvSticker sticker in My.Ship.UsedStickers) mark.Add(sticker.itemDesignId);
        mark.Add(My.Ship.SkinItemDesignId);
        return mark.ToHashCode();
    }

    private static int MarkOfCrew()
    {
        HashCode mark = new();
        foreach (OvCharacter member in My.Ship.Characters)
            if (IsStored(member)) mark.Add((member.CharacterId, member.Level, member.TrainingUsed, member.Outfit));
        mark.Add(My.Ship.Characters.Length);
        return mark.ToHashCode();
    }

    private static int MarkOfRooms()
    {
        HashCode mark = new();
        foreach (OvRoom room in My.Ship.Rooms)
            if (room.RoomStatus == RoomStatus.Inventory) mark.Add((room.RoomId, room.RoomDesignId, room.CurrentSkinId));
        return mark.ToHashCode();
    }

    private void ShowTabs()
    {
        Write(characterInventoryCrewLimitText, string.Create(CultureInfo.InvariantCulture,
            $"{My.Ship.TotalCrew}/{Configuration.Instance.MaxNumberOfCharactersOwned}"));
        ShowTab(roomInventoryButton, My.Ship.Rooms.Any(static room => room.RoomStatus == RoomStatus.Inventory));
        ShowTab(characterInventoryButton, My.Place.Berths.AreLent || StoredCrew.Any());
        ShowTab(equipmentInventoryButton, StoredItems.Any());
        inventoryButtonsFrame.Active = inventoryButtonsFrame.Children.Any(static tab => tab.Interactable);
        if (Lists.Any(list => list.List == openList && !list.Tab.Interactable)) HideInventory();
    }

    /// <summary>Whoever presses the frame beside the tabs means the nearest one.</summary>
    private void PressNearestTab() => inventoryButtonsFrame.Children.Where(static tab => tab.Interactable)
        .MinBy(tab => Math.Abs(tab.Box.FromScreen(Stage.Pointer.Pixel).X))?.Get<Button>()?.Click?.Invoke();

    /// <summary>Hides a tab with nothing behind it.</summary>
    private static void ShowTab(SceneObject tab, bool hasContent)
    {
        if (hasContent) SharedManager.Instance.ShowPanel(tab);
        else SharedManager.Instance.HidePanel(tab);
        tab.GetOrAdd<LayoutElement>().IgnoresLayout = !hasContent;
    }
}
