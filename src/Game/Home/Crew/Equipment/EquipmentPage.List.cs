namespace Orvane.Game.Home.Crew.Equipment;

/// <summary>The list of what the member could wear.</summary>
public sealed partial class EquipmentPage
{
    public EquipmentKindButton[] kindButtons = [];
    public Text equipFilterText = null!;
    public SceneObject equipFilterDropdownArrow = null!, equipFilterDropdownButton = null!, equipItemSelectionContainer = null!, equipItemSelector = null!;
    public CharacterInventoryFilterDropdownMenu equipFilterPanel = null!;
    public Template equipmentCellTemplate = null!;

    /// <summary>None stands for all.</summary>
    private ItemSubType currentItemTypeSelected;

    private EnhancementType currentEnhancementTypeSelected;

    public void ItemTypeButtonClicked(ItemSubType kind)
    {
        SoundManager.Instance.PlaySound("Click.ogg");
        ItemTypeSelected(kind);
    }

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
        SoundManager.Instance.PlaySound("Click.ogg");
        equipFilterDropdownArrow.Box.Scale = new(1, equipFilterPanel.Object.Active ? 1 : -1);
        equipFilterPanel.OpenPanel(equipFilterDropdownButton.Box.WorldPosition, equipFilterDropdownButton.Box.Rect, (int)currentEnhancementTypeSelected, -3);
    }

    public void EnhancementTypeSelected(int index)
    {
        SoundManager.Instance.PlaySound("Click.ogg");
        currentEnhancementTypeSelected = (EnhancementType)index;
        equipFilterPanel.HideControlPanel();
        equipFilterDropdownArrow.Box.Scale = Vector2.One;
        UpdateItemList();
    }

    /// <summary>What is worn comes first, then the rarest, then what there is most of. The chosen item stays so while it is listed.</summary>
    public void UpdateItemList()
    {
        equipFilterText.Value = CharacterInventoryFilterDropdownMenu.NameOf(currentEnhancementTypeSelected);
        equipItemSelector.Active = false;
        SharedManager.Instance.DestroyAllChildObjects(equipItemSelectionContainer);
        if (Member is not { } member) return;
        OvMainItem[] items = [.. ShipManager.Instance.PlayerShip.ItemsBelongingToShip.OfType<OvMainItem>().Where(item => IsListed(item, member))
            .OrderByDescending(item => member.IsWearingItem(item.ItemId))
            .ThenByDescending(item => member.IsWearingItem(item.ItemId) && item.ItemId == selectedItem?.ItemId)
            .ThenByDescending(item => item.ItemDesign!.Rarity).ThenByDescending(item => item.QuantityAvailable)];
        selectedItem = Array.Find(items, item => item.ItemId == selectedItem?.ItemId) ?? items.FirstOrDefault();
        foreach (OvMainItem item in items)
        {
            CharacterInventoryEquipmentSelection cell = equipmentCellTemplate.Create<CharacterInventoryEquipmentSelection>(equipItemSelectionContainer);
            cell.Object.Name = item.ItemDesign!.ItemDesignName;
            cell.SetItem(item, () => ItemSelected(cell));
            if (item == selectedItem) ActivateItemSelector(cell);
        }
        UpdateSelectedItemInfo();
    }

    public void ItemSelected(CharacterInventoryEquipmentSelection cell)
    {
        selectedItem = cell.item;
        ActivateItemSelector(cell);
        UpdateSelectedItemInfo();
    }

    public void ActivateItemSelector(CharacterInventoryEquipmentSelection cell)
    {
        equipItemSelector.Active = true;
        FollowObject frame = equipItemSelector.Get<FollowObject>()!;
        (frame.target, frame.ShouldResize) = (cell.Object, true);
    }

    private bool IsListed(OvMainItem item, OvCharacter member) => item is { Quantity: > 0, ItemDesign: { } design } && member.CharacterDesign?.CanWear(design.ItemSubType) == true
        && (currentItemTypeSelected == ItemSubType.None || design.ItemSubType == currentItemTypeSelected)
        && (currentEnhancementTypeSelected == EnhancementType.None || design.EnhancementType == currentEnhancementTypeSelected || item.BonusEnhancementType == currentEnhancementTypeSelected);
}
