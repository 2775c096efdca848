namespace Orvane.Game.Home.Crew.Equipment;

/// <summary>The list of what the member could wear.</summary>
public sealed partial class EquipmentPage
{
    public EquipmentKindButton[] kindButtons = [];
    public Text equipFilterText = null!;
    public SceneObject equipFilterDropdownArrow = null!, equipFilterDropdownButton = null!, nothingToWearText = null!;
    public ScrollList equipItemSelectionContainer = null!;
    public CharacterInventoryFilterDropdownMenu equipFilterPanel = null!;

    /// <summary>ItemSubType.None stands for all.</summary>
    private ItemSubType currentItemTypeSelected;

    private EnhancementType currentEnhancementTypeSelected;

    public void ItemTypeButtonClicked(ItemSubType kind) => ItemTypeSelected(kind);

    public void ItemTypeSelected(ItemSubType kind)
    {
        currentItemTypeSelected = kind;
        foreach (EquipmentKindButton button in kindButtons)
        {
            button.Object.Active = button.kind == ItemSubType.None || Member?.CharacterDesign?.CanWear(button.kind) == true;
            button.Object.Interactable = button.kind != kind;
        }
        UpdateItemList();
    }

    public void EnhancementTypeFilterDropdownClicked()
    {
        equipFilterPanel.OpenPanel(equipFilterDropdownButton.Box.WorldPosition, equipFilterDropdownButton.Box.Rect,
            (int)currentEnhancementTypeSelected, -3);
    }

    public void EnhancementTypeSelected(int index)
    {
        SoundManager.Click();
        currentEnhancementTypeSelected = (EnhancementType)index;
        equipFilterPanel.HideControlPanel();
        UpdateItemList();
    }

    /// <summary>
    /// What is worn comes first, then the rarest, then what there is most of. The chosen item stays so while it is listed.
    /// </summary>
    public void UpdateItemList()
    {
        equipFilterText.Value = CharacterInventoryFilterDropdownMenu.NameOf(currentEnhancementTypeSelected);
        if (Member is not { } member) return;
        OvMainItem[] items = [.. My.Ship.ItemsBelongingToShip.OfType<OvMainItem>()
            .Where(item => IsListed(item, member))
            .OrderByDescending(item => member.IsWearingItem(item.ItemId))
            .ThenByDescending(item => member.IsWearingItem(item.ItemId) && item.ItemId == selectedItem?.ItemId)
            .ThenByDescending(item => item.ItemDesign!.Rarity).ThenByDescending(item => item.QuantityAvailable)];
        selectedItem = Array.Find(items, item => item.ItemId == selectedItem?.ItemId) ?? items.FirstOrDefault();
        equipItemSelectionContainer.Show(items, ItemSelected);
        equipItemSelectionContainer.Chosen = selectedItem;
        nothingToWearText.Active = items.Length == 0;
        UpdateSelectedItemInfo();
    }

    public void ItemSelected(OvMainItem item)
    {
        selectedItem = item;
        UpdateSelectedItemInfo();
    }

    private bool IsListed(OvMainItem item, OvCharacter member) =>
        item is { Quantity: > 0, ItemDesign: { } design } && member.CharacterDesign?.CanWear(design.ItemSubType) == true
        && (currentItemTypeSelected == ItemSubType.None || design.ItemSubType == currentItemTypeSelected)
        && (currentEnhancementTypeSelected == EnhancementType.None || design.EnhancementType == currentEnhancementTypeSelected
            || item.BonusEnhancementType == currentEnhancementTypeSelected);
}
