using Orvane.Game.Home.Scene.Hud;

namespace Orvane.Game.Home.Scene.Inventory;

/// <summary>Which things a list of the inventory bar shows, and in which order. What the player picks is kept for the next time.</summary>
public sealed class InventoryChoice : HomePart
{
    /// <summary>The names of the stored choices, by list.</summary>
    private static readonly (string Choice, string Order)[] keys =
        [("LastCrewSortType", "LastCrewSortOrder"), ("LastItemFilter", "LastItemSortOrder"), ("LastRoomFilter", "LastRoomSortOrder")];

    public InventoryFilterType list;

    /// <summary>All that chooses.</summary>
    public SceneObject buttons = null!;

    public SceneObject filterButton = null!;
    public Text filterText = null!, orderText = null!;

    /// <summary>Where the player has stepped to. That is a look around, which isn't kept.</summary>
    private int? stepped;

    /// <summary>A filter, or for the crew what they are sorted by. What the list doesn't know counts as the first one.</summary>
    public int Index
    {
        get
        {
            int chosen = stepped ?? Prefs.GetInt(keys[(int)list].Choice);
            return chosen >= 0 && chosen < InventoryFilterDropdownMenu.CountOf(list) ? chosen : 0;
        }
    }

    public bool IsDescending
    {
        get => Prefs.GetInt(keys[(int)list].Order) == 1;
        private set => SaveSetting(keys[(int)list].Order, value ? 1 : 0);
    }

    private static InventoryFilterDropdownMenu Menu => InventoryBar.Instance!.inventoryFilterPanel;

    /// <summary>All lists share one menu, which opens at the button.</summary>
    public void ShowFilterPanel()
    {
        Menu.cellClickedDelegate = index =>
        {
            SoundManager.Click();
            stepped = null;
            SaveSetting(keys[(int)list].Choice, index);
            Menu.HideControlPanel();
        };
        Menu.OpenPanel(list, filterButton.Box.WorldPosition, filterButton.Box.Rect, Index, filterButton.Box.Size.Y / 2 + 2);
    }

    /// <summary>After the last choice comes the first one again.</summary>
    public void Next() => stepped = Index + 1;

    public void ToggleOrder() => IsDescending = !IsDescending;

    protected override void Start()
    {
        Follow(() => Index, index => filterText.Value = InventoryFilterDropdownMenu.TitleOf(list, index));
        Follow(() => IsDescending, isDescending => orderText.Value = (isDescending ? "DSC" : "ASC").Translate());
    }

    private void SaveSetting(string key, int value)
    {
        Prefs.Set(key, value);
        PlayerPrefsHelper.Save();
    }
}
