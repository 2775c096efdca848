using Orvane.Game.Entities.Crew.Figures;
using Orvane.Game.Home.Crew;
using Orvane.Game.Home.Items;
using Orvane.Game.Home.Scene.Hud;
using Orvane.Game.Social;
using Orvane.Game.Startup.Files;

namespace Orvane.Game.Home.Scene.Inventory;

/// <summary>The bar with stored crew, rooms and items: how it opens and closes. It shows one list at a time.</summary>
public sealed partial class InventoryBar : HomePart<InventoryBar>
{
    /// <summary>The height of the bar with an open list and the buttons over it.</summary>
    private const float OpenHeight = 94;

    private static readonly Color dimmed = new(0.5f, 0.5f, 0.5f);

    public ScrollList inventoryCharacterScroller = null!, inventoryRoomScroller = null!, inventoryEquipmentScroller = null!;

    public InventoryChoice characterInventoryButtonsPanel = null!, roomInventoryButtonsPanel = null!, itemInventoryButtonsPanel = null!;

    /// <summary>What can be chosen for a list, at the button of that list.</summary>
    public InventoryFilterDropdownMenu inventoryFilterPanel = null!;

    /// <summary>Says why a list is empty.</summary>
    public Text inventoryNotificationText = null!;

    /// <summary>Keeps the player from touching the bar while something flies into it.</summary>
    public SceneObject blockRaycastLayerForInventory = null!;

    /// <summary>Rises while a list is open.</summary>
    public Animator inventoryShelf = null!;

    private InventoryFilterType? openList;

    /// <summary>How much still flies into the bar.</summary>
    private int arriving;

    public bool inventoryCharacterOpened => openList == InventoryFilterType.Character;
    public bool inventoryEquipmentOpened => openList == InventoryFilterType.Item;
    public bool IsInventoryOpen => openList != null;

    /// <summary>The open list lies there, though it is tucked away while something is carried.</summary>
    public bool HasListAt(Vector2 pixel)
    {
        Box frame = FullInventoryController.instance!.inventoryFrame.Box;
        return IsInventoryOpen && frame.FromScreen(pixel).X < frame.Rect.Right
            && pixel.Y > Stage.Screen.Height - frame.Size.Y * Object.GetAbove<Canvas>()!.Scale;
    }

    private (InventoryFilterType List, SceneObject Tab, ScrollList Cards, InventoryChoice Choice)[] Lists =>
    [
        (InventoryFilterType.Character, characterInventoryButton, inventoryCharacterScroller, characterInventoryButtonsPanel),
        (InventoryFilterType.Room, roomInventoryButton, inventoryRoomScroller, roomInventoryButtonsPanel),
        (InventoryFilterType.Item, equipmentInventoryButton, inventoryEquipmentScroller, itemInventoryButtonsPanel),
    ];

    public void ShowRoomInventory()
    {
        BeginToOpen();
        Toggle(InventoryFilterType.Room);
    }

    public void ShowEquipmentInventory()
    {
        BeginToOpen();
        Toggle(InventoryFilterType.Item);
        CheckInventoryItemsNewStatus();
    }

    /// <summary>Members of the fleet lend their crew at any time, so those who are lent are asked for.</summary>
    public void ShowCharacterInventory()
    {
        BeginToOpen();
        if (!My.Place.Berths.AreLent || inventoryCharacterOpened) Toggle(InventoryFilterType.Character);
        else AllianceManager.Instance.DownloadAllianceDonatedCharacters(this.WaitForAnswer<List<OvMainCharacter>>(ended =>
        {
            AllianceCharactersDownloaded(ended.Succeeded ? ended.Value : []);
            AlertController.ShowFailure(ended);
        }), My.Fleet?.AllianceId ?? 0, 0, 0);
        CheckInventoryCrewsNewStatus();
    }

    public void HideInventory()
    {
        // A list that goes from under the pointer never hears that the pointer has left it.
        if (IsInventoryOpen) InventoryScrollerEvent(enter: false);
        openList = null;
        FullInventoryController.instance?.Close();
        CloseCrewUiPanels();
        ShowOpenList();
    }

    /// <summary>A menu covers the bar, and closes the list that was open.</summary>
    public void HideInventoryCompletely(bool hide)
    {
        if (hide) HideInventory();
        Object.Get<Animator>()!["hide"] = hide;
    }

    /// <summary>Tucks the bar away while something hangs on the pointer.</summary>
    public void HideInventoryWhileOpening(bool hide) => Object.Get<Animator>()!["dragging"] = hide;

    /// <summary>Said of each thing as it sets out, and when it is there: the last one opens the bar again.</summary>
    public void SetInventoryEnable(bool enable)
    {
        arriving += enable ? -1 : 1;
        blockRaycastLayerForInventory.Active = arriving > 0;
    }

    /// <summary>Gives the wheel to the list, not to the camera, while the pointer is over one.</summary>
    public void InventoryScrollerEvent(bool enter)
    {
        Display.mouseDragging = enter;
        if (!enter && !Display.mouseAttached) Display.AllowMainSceneUpdate();
    }

    public void CloseCrewUiPanels()
    {
        foreach (CrewFigure figure in inventoryCharacterScroller.Object.GetAllBelow<CrewFigure>()) figure.CloseStatsPanel();
    }

    private void BeginToOpen()
    {
        SoundManager.Instance.PlaySound("RoomSelection.ogg");
        Display.PutEverythingDown();
        inventoryFilterPanel.HideControlPanel();
    }

    private void Toggle(InventoryFilterType list)
    {
        if (openList == list)
        {
            HideInventory();
            return;
        }
        openList = list;
        CloseCrewUiPanels();
        FullInventoryController.instance?.Wait(list != InventoryFilterType.Item);
        ShowOpenList();
    }

    private void ShowOpenList()
    {
        inventoryShelf["open"] = IsInventoryOpen;
        MainSceneController.Instance?.MakeRoomBelow(IsInventoryOpen ? OpenHeight : 0);
        foreach ((InventoryFilterType list, SceneObject tab, ScrollList scroller, InventoryChoice choice) in Lists)
        {
            bool isOpen = openList == list;
            scroller.Object.Active = isOpen;
            choice.Object.Active = isOpen;
            tab.Tint = isOpen ? dimmed : Color.White;
        }
        inventoryFilterPanel.HideControlPanel();
        FullInventoryController.instance?.ShowButtonOpenFullScreenInventory(inventoryEquipmentOpened);
        DisplayInventoryNotice();
    }

    private void DisplayInventoryNotice()
    {
        string notice = openList switch
        {
            InventoryFilterType.Item when activeInventoryItems.Count == 0 => NoItems,
            InventoryFilterType.Room when activeInventoryRooms.Count == 0 => NoRooms,
            InventoryFilterType.Character when !StoredCrew.Any() => NoGuests,
            _ => "",
        };
        inventoryNotificationText.Value = notice.Translate();
        inventoryNotificationText.Object.Active = notice.Length > 0;
        // There is nobody to be sorted. The row itself stays: its key closes the list.
        characterInventoryButtonsPanel.buttons.Active = notice != NoGuests;
    }

    private void AllianceCharactersDownloaded(List<OvMainCharacter> lent) =>
        this.Fetch(AssetDownloadHelper.FilesOf(lent.Select(static member => member.CharacterDesign)), () =>
        {
            // The list's cards, and whoever is carried from them, hold the records that are aboard already.
            foreach (OvMainCharacter guest in lent)
                if (My.Ship.GetCharacterbyCharacterId(guest.CharacterId) is { } known) known.CopyFrom(guest);
                else
                {
                    My.Ship.AddCharacterToShip(guest);
                    My.Ship.InitializeItemsForCharacter(guest);
                }
            Toggle(InventoryFilterType.Character);
        });

    /// <summary>The server hears that the player has seen them; their marks stay as long as the game runs.</summary>
    private static void CheckInventoryCrewsNewStatus()
    {
        OvCharacter[] newcomers = [.. My.Ship.Characters.Where(static member => member.IsNew)];
        foreach (OvCharacter member in newcomers) member.IsNew = false;
        if (newcomers.Length > 0) CharacterManager.Instance.MarkCharactersNotNew(null);
    }

    private static void CheckInventoryItemsNewStatus()
    {
        List<OvItem> newItems = My.Ship.ItemsBelongingToShip.FindAll(static item =>
            item is { IsNew: true, Quantity: > 0, ItemDesign.IsInLocker: true });
        foreach (OvItem item in newItems) item.IsNew = false;
        if (newItems.Count > 0) ItemManager.Instance.MarkItemsNotNew(null);
    }
}
