using Orvane.Game.Entities.Crew;

namespace Orvane.Game.Home.Crew.Equipment;

/// <summary>What a crew member wears, and what of the ship's things they could.</summary>
public sealed partial class EquipmentPage : Component
{
    public EquipmentSlot[] slots = [];
    public Button unequipAllButton = null!;

    /// <summary>After each change all kinds are listed again.</summary>
    public bool listsAllAgain;

    private CharacterEntity? crew;

    private OvCharacter? Member => crew?.Character;

    /// <summary>Whoever was shown keeps the filters that the player has set for them.</summary>
    public void Show(CharacterEntity member)
    {
        if (crew == member) return;
        crew = member;
        currentItemTypeSelected = ItemSubType.None;
        selectedItem = null;
    }

    /// <summary>The member has changed, or something to wear has been improved.</summary>
    public void ListAgain()
    {
        if (listsAllAgain && this.Exists()) ItemTypeSelected(ItemSubType.None);
    }

    /// <summary>Shows what could be worn there, what is there first.</summary>
    public void CrewSlotSelected(ItemSubType kind)
    {
        selectedItem = Member?.GetFirstEquippedItemOfItemSubType(kind);
        ItemTypeSelected(kind);
    }

    protected override void Start()
    {
        equipFilterPanel.cellClickedDelegate += EnhancementTypeSelected;
        Follow(() => equipFilterPanel.Object.Active, isOpen => equipFilterDropdownArrow.Box.Scale = new(1, isOpen ? -1 : 1));
        Follow(MarkOfGear, _ =>
        {
            UpdateCrewEquipSlots();
            ItemTypeSelected(currentItemTypeSelected);
        });
    }

    protected override void OnDestroy() => equipFilterPanel.cellClickedDelegate -= EnhancementTypeSelected;

    /// <summary>What the member wears and what lies in store, as one number.</summary>
    private int MarkOfGear()
    {
        HashCode mark = new();
        mark.Add((Member?.CharacterId, Member?.Outfit));
        foreach (OvItem item in My.Ship.Items) mark.Add((item.ItemId, item.ItemDesignId, item.Quantity));
        return mark.ToHashCode();
    }

    private void UpdateCrewEquipSlots()
    {
        if (Member is not { } member) return;
        unequipAllButton.Interactable = !member.IsBorrowedCrew && member.EquippedItems.Count > 0;
        foreach (EquipmentSlot slot in slots) slot.CheckInventorySlotDisplay(member);
    }
}
